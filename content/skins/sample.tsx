const Gold = (props: { id: string; x: number }) => <image id={props.id} source="icon-gold_png" x={props.x} />;

export const Sample = (
  <skin width={400} height={300}>
    <group id="gp" flow="row" gap={8}>
      {[1, 2].map((n) => (
        <Gold id={`gold${n}`} x={n} />
      ))}
    </group>
  </skin>
);
