export const PanelCloud = (
  <skin width={800} height={1422}>
    <group id="gpClip" horizontalCenter={0} verticalCenter={0} />
  </skin>
);
