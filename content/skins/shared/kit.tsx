/** What skins are put together from, so that a window, a title or a row looks the same wherever it stands. */
import { oneLine, tint, titled } from './styles.ts';

interface Place {
  id?: string;
  x?: number;
  y?: number;
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  width?: number;
  height?: number;
  horizontalCenter?: number;
  verticalCenter?: number;
}

const filling = { left: 0, right: 0, top: 0, bottom: 0 };

/** The ground of a dialog, as large as the skin: paper with the lamp behind it, or ink. */
export const Sheet = ({ lit }: { lit?: boolean }) => (
  <image source={lit ? 'window-lit_png' : 'window_png'} {...filling} />
);

/** The plate on the upper edge of a window. */
export const Title = ({ id, text, top = -24 }: { id?: string; text?: string; top?: number }) => (
  <group width={360} height={84} horizontalCenter={0} top={top}>
    <image source="title-plate_png" {...filling} />
    <label
      id={id}
      text={text}
      {...titled}
      size={38}
      textColor={tint.lamp}
      maxWidth={192}
      {...oneLine}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </group>
);

/** What a box says, in the middle of the room above its buttons. */
export const Words = ({ id, ...place }: Place) => (
  <group left={56} right={56} top={84} bottom={148} {...place}>
    <label
      id={id}
      size={28}
      textColor={tint.umber}
      wrap
      align="center"
      lineSpacing={8}
      percentWidth={100}
      verticalCenter={0}
    />
  </group>
);

export const Close = ({ id = 'btnClose', ...place }: Place) => (
  <button id={id} skin="BtnClose" right={-16} top={-16} {...place} />
);

/** A line of a list: paper when it is the player's own. */
export const Row = ({ lit }: { lit?: boolean }) => <image source={lit ? 'row-lit_png' : 'row_png'} {...filling} />;

/** An amount with its icon, in a dark capsule. */
export const Purse = ({
  icon,
  iconId,
  labelId,
  width = 160,
  ...place
}: Place & { icon?: string; iconId?: string; labelId: string }) => (
  <group width={width} height={72} {...place}>
    <image source="bar-track_png" left={0} right={0} verticalCenter={0} height={44} />
    <image id={iconId} source={icon} width={52} height={52} left={-6} verticalCenter={0} />
    <label id={labelId} size={24} textColor={tint.paper} right={16} verticalCenter={0} />
  </group>
);

/** The mark for news, at the upper right corner unless it is placed elsewhere. */
export const Dot = ({ id = 'imDot', ...place }: Place) => (
  <breathingImage id={id} source="red-dot_png" right={-4} top={-4} visible={false} {...place} />
);

/** A line to type into. */
export const Field = ({
  id,
  prompt,
  password,
  maxChars,
  width = 520,
  ...place
}: Place & { id: string; prompt: string; password?: boolean; maxChars?: number }) => (
  <group width={width} height={84} {...place}>
    <image source="input_png" {...filling} />
    <textInput
      id={id}
      prompt={prompt}
      password={password}
      maxChars={maxChars}
      size={30}
      textColor={tint.paper}
      promptColor={tint.slate}
      left={32}
      right={32}
      top={6}
      bottom={6}
    />
  </group>
);
