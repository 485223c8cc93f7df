/**
 * Pictures whose place is written from outside, and which can be lit: light is added to their colours, as a blow or a
 * spell does. Pixi's own sprites only know colours that darken.
 *
 * The light travels in 15 bits that Pixi's vertices have to spare, so that a whole army stays one draw call. Pixi has to
 * know the way before a renderer is made, so this file must be loaded by then.
 */
import {
  BatchableSprite,
  type BatcherOptions,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type InstructionSet,
  type Renderer,
  roundPixelsBitGl,
  Shader,
  Sprite,
  SpritePipe,
} from 'pixi.js';

const NAME = 'litPicture';

export class Picture extends Sprite {
  override readonly renderPipeId: string = NAME;
  private added = 0;

  /** Packed by `packLight`; 0 for none. */
  get light(): number {
    return this.added;
  }
  set light(light: number) {
    if (light === this.added) return;
    this.added = light;
    for (const id in this._gpuData) (this._gpuData[id] as BatchableSprite).roundPixels = light as 0;
  }

  /** The owner writes `localTransform`. */
  override updateLocalTransform(): void {}
}

/** Red, green and blue from 0 to 1 as 5 bits each; the lowest bit stays free, Pixi rounds places by it. */
export function packLight(red: number, green: number, blue: number): number {
  const bits = (share: number) => Math.round(Math.max(0, Math.min(share, 1)) * 31);
  return (bits(red) << 11) | (bits(green) << 6) | (bits(blue) << 1);
}

const lightBit = {
  name: 'light-bit',
  vertex: {
    header: 'out vec3 vLight;',
    main: `
      float light = aTextureIdAndRound.x;
      vLight = vec3(floor(light / 2048.), mod(floor(light / 64.), 32.), mod(floor(light / 2.), 32.)) / 31.;
    `,
  },
  fragment: {
    header: 'in vec3 vLight;',
    end: 'finalColor.rgb = min(finalColor.rgb + vLight * finalColor.a, finalColor.a);',
  },
};

class LightShader extends Shader {
  constructor(readonly maxTextures: number) {
    const bits = [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, lightBit];
    super({
      glProgram: compileHighShaderGlProgram({ name: NAME, bits }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
  }
}

let shader: LightShader | undefined;

class LightBatcher extends DefaultBatcher {
  constructor(options: BatcherOptions) {
    super(options);
    Object.assign(this, { name: NAME });
    if (shader?.maxTextures !== options.maxTextures) shader = new LightShader(options.maxTextures as number);
    this.shader = shader as LightShader;
  }
}

class PicturePipe extends SpritePipe {
  private readonly id: number;

  constructor(renderer: Renderer) {
    super(renderer);
    this.id = renderer.uid;
  }

  override addRenderable(picture: Picture, instructions: InstructionSet): void {
    picture._gpuData[this.id] ??= elementOf(picture);
    super.addRenderable(picture, instructions);
  }
}

/** Takes the light for Pixi's wish to round places, which is where the vertices have room for it. */
function elementOf(picture: Picture): BatchableSprite {
  return Object.assign(new BatchableSprite(), {
    batcherName: NAME,
    renderable: picture,
    transform: picture.groupTransform,
    texture: picture.texture,
    bounds: picture.visualBounds,
    roundPixels: picture.light as 0,
  });
}

extensions.add(
  { type: ExtensionType.Batcher, name: NAME, ref: LightBatcher },
  { type: ExtensionType.WebGLPipes, name: NAME, ref: PicturePipe },
);
