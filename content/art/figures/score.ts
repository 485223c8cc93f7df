/**
 * How the puppets move, 30 frames a second. A row moves one thing: "part frame:angle ...".
 * Angles are the part's own, from hanging straight down, forward is positive; "~" counts from the rest angle. What a hand holds
 * is aimed in the world: 0 up, -90 forward. A row starts and ends at rest unless it says otherwise.
 * The way to the next key: ">" gathers speed, "<" brakes, "=" runs evenly, nothing swings gently.
 * body.x and body.y move the whole puppet; near and far, or the hooves fn ff hn hf, are feet on the ground.
 * "lamp" is the light on all parts, "root" the size of the shadow, "hit" the frames where a blow lands.
 */

interface Movement {
  frames: number;
  loop?: 1;
  wind?: number;
  /** rows by who plays them; the skeleton says which ones a hero plays */
  [player: string]: string | number | undefined;
}

export const SCORE: Record<string, Movement> = {
  idle: {
    frames: 60,
    loop: 1,
    every: `
    chest 28:-2
    head 34:3
    armNear 32:~4
    armFar 30:~-3
    neck 26:4
    body.y 30:4`,
    cast: `
    foreNear 15:~8 30:~-4 45:~8`,
  },
  run: {
    frames: 18,
    loop: 1,
    wind: 1,
    every: `
    chest 0:-9 4:-12 9:-9 13:-12
    head 0:6 4:9 9:6 13:9`,
    foot: `
    body.y 0:10 4:-8 9:10 13:-8
    near.x 0:-64= 9:60 13:16
    near.y 0:0= 9:0 12:-50 15:-42
    far.x 0:60 4:16 9:-64=
    far.y 0:0 3:-50 6:-42 9:0=`,
    hoof: `
    body 0:3 9:-4
    body.y 0:6 9:-14
    neck 0:-8 9:8
    fn.x 0:~-64= 8:~54 13:~10
    fn.y 0:0= 8:0 11:-44 14:-36
    ff.x 0:~-30= 6:~54 11:~10 16:~-64=
    ff.y 0:0= 6:0 9:-44 12:-36 16:0=
    hn.x 0:~54 5:~10 9:~-64=
    hn.y 0:0 3:-34 6:-30 9:0=
    hf.x 0:~20 3:~-10 7:~-64= 16:~54
    hf.y 0:-20 2:-34 5:-20 7:0= 16:0`,
    pole: `
    weapon 0:-34 9:-40`,
    blade: `
    armNear 0:-10 9:-34
    foreNear 0:60 9:70
    weapon 0:24 9:34`,
    bow: `
    armFar 0:56 9:40
    armNear 0:-20 9:0`,
  },
  rush: {
    frames: 14,
    loop: 1,
    wind: 1.8,
    every: `
    chest 0:-20 7:-23
    head 0:16 7:18`,
    foot: `
    body.y 0:20 3:4 7:20 10:4
    near.x 0:-84= 7:84 10:30
    near.y 0:0= 7:0 9:-56 11:-46
    far.x 0:84 3:30 7:-84=
    far.y 0:0 2:-56 4:-46 7:0=`,
    hoof: `
    body 0:5 7:-6
    body.y 0:8 7:-20
    neck 0:-14 7:2
    fn.x 0:~-80= 6:~66 10:~10
    fn.y 0:0= 6:0 8:-50 11:-40
    ff.x 0:~-50= 5:~66 9:~10 13:~-80=
    ff.y 0:0= 5:0 7:-50 10:-40 13:0=
    hn.x 0:~66 4:~10 7:~-80=
    hn.y 0:0 2:-40 5:-34 7:0=
    hf.x 0:~30 2:~-10 5:~-80= 13:~66
    hf.y 0:-20 2:-40 4:-20 5:0= 13:0`,
    pole: `
    armNear 0:30
    foreNear 0:44
    weapon 0:-84 7:-88`,
    blade: `
    armNear 0:-30 7:-40
    foreNear 0:40
    weapon 0:60 7:70`,
    cast: `
    armNear 0:70 7:76
    foreNear 0:10
    weapon 0:-50`,
  },
  Attack1: {
    frames: 26,
    thrust: `
    hit 11
    body.x 6:18> 11:-46< 13:-54 18:-46
    body.y 6:10 11:16 18:14
    chest 6:9> 11:-15< 13:-19 18:-13
    head 6:-6 11:10 18:8
    armNear 6:-24> 11:80< 13:88 18:74
    foreNear 6:92> 11:6< 13:0 18:14
    weapon 6:-82> 11:-90< 13:-94 18:-87`,
    swing: `
    hit 12
    body.x 8:18> 12:-42< 14:-50 19:-42
    body.y 8:-6> 12:18< 19:14
    chest 6:8 9:13> 12:-16< 14:-22 19:-15
    head 9:-8 12:12 19:9
    armNear 6:150 9:162> 12:66< 14:50 19:56
    foreNear 6:36 9:44> 12:16< 14:8 19:14
    weapon 6:16 9:38> 12:-102< 14:-114 19:-106
    armFar 9:70 12:-40`,
    shoot: `
    hit 14
    drawn 8 14
    loosed 14 22
    pull 5:84 9:122 13:124> 15:150< 20:104
    body.x 8:8 14:-6< 16:6
    chest 8:5 13:7> 15:-3
    head 8:-3 14:2
    armFar 6:78 8:84 14:88< 16:76
    foreFar 6:4 14:2 18:10
    offhand 6:0 14:0< 16:-14
    weapon 4:-90 14:-90 22:-60`,
    cast: `
    hit 14
    body.y 7:8 12:-14> 15:4
    body.x 7:10> 14:-22< 19:-18
    chest 8:9> 14:-10< 16:-13
    head 8:6 14:-4
    armNear 8:-58> 14:92< 16:100 20:94
    foreNear 8:24> 14:4< 16:0 20:6
    weapon 8:40> 14:-50< 16:-84 20:-72
    armFar 8:60> 14:20 20:10
    foreFar 8:40 14:60`,
    bite: `
    hit 12
    body 7:6> 12:-7< 19:-4
    body.x 7:26> 12:-64< 14:-72 19:-60
    body.y 7:14 12:4
    neck 7:20> 12:-20< 14:-26 19:-16`,
    mount: `
    body 7:9 9:10> 13:-4
    neck 7:10> 13:-12
    fn.y 5:0 9:-46> 13:0
    ff.y 4:0 8:-60> 12:0
    fn.x 5:~0 9:~-30 13:~-40 20:~-40
    ff.x 5:~0 8:~-40 12:~-50 20:~-50`,
    step: `
    far.x 7:~0 11:~-44 20:~-44
    far.y 7:0 9:-18 11:0 20:0 23:-12`,
  },
  Attack2: {
    frames: 42,
    every: `
    lamp 0:plain 10:gold 24:gold 30:plain
    root 0:1 14:1.06 26:1.1 34:1`,
    thrust: `
    hit 24 28 32
    body.x 9:26> 23:-60< 26:-44 28:-66 30:-50 32:-76 37:-60
    chest 9:12> 23:-14 26:-6 28:-18 30:-8 32:-22 37:-14
    head 9:-8 24:10
    armNear 6:60 12:-30> 23:84 26:10 28:84 30:10 32:90 37:70
    foreNear 6:60 12:100> 23:4 26:80 28:6 30:80 32:0 37:20
    weapon 9:-70 14:-84 23:-90 26:-86 28:-92 30:-84 32:-94 37:-84`,
    swing: `
    hit 25
    body.x 9:22 17:0> 25:-70< 28:-76 36:-64
    chest 9:-10 17:16> 25:-24< 28:-30 36:-18
    head 9:-6 17:-10 25:16
    armNear 8:20 16:168 20:174> 25:60< 28:44 36:52
    foreNear 8:70 16:40 20:50> 25:14< 28:4 36:12
    weapon 8:-60 16:20 20:52> 25:-102< 28:-112 36:-104
    armFar 8:20 18:120> 25:-50 36:-40`,
    shoot: `
    hit 27
    drawn 11 27
    loosed 27 37
    pull 7:86 12:122 25:126> 28:154< 34:110
    body.y 10:34 27:36 34:20
    body.x 10:14 26:18> 28:4
    chest 10:10 24:14> 28:0
    head 10:4 26:8
    armFar 8:96 12:104 26:106< 29:86
    foreFar 8:4 26:2
    offhand 8:8 26:8< 29:-10
    weapon 8:-82 27:-82 37:-60`,
    cast: `
    hit 28
    chest 12:10 22:12> 28:-12< 34:-8
    head 12:12 22:16> 28:-6
    armNear 12:-70 22:-80> 26:24> 28:96< 34:88
    foreNear 12:-10 17:16 22:-4> 28:4
    weapon 12:60 17:40 22:74> 28:-70< 34:-56
    armFar 12:96 17:84 22:104> 28:80< 34:70
    foreFar 12:6 17:20 22:0> 28:10`,
    bite: `
    hit 25
    body 10:16 18:20> 25:-10< 34:-5
    body.x 10:30 18:10> 25:-90< 34:-70
    neck 10:14 18:24> 25:-30< 34:-16
    fn.y 6:0 12:-60 18:-90> 25:0
    ff.y 6:0 12:-80 18:-70> 25:0
    fn.x 6:~0 18:~-20 25:~-90 34:~-80
    ff.x 6:~0 18:~-40 25:~-100 34:~-90`,
    mount: `
    body 10:14 18:18> 25:-5
    neck 10:10 18:14> 25:-14
    fn.y 6:0 12:-60 18:-90> 25:0
    ff.y 6:0 12:-80 18:-70> 25:0
    fn.x 6:~0 18:~-20 25:~-50 34:~-40
    ff.x 6:~0 18:~-40 25:~-60 34:~-50`,
    leap: `
    body.y 8:36 16:-84< 20:-80> 25:26< 34:16
    near.y 9:0 16:-70 20:-66> 25:0
    far.y 9:0 16:-96 20:-90> 25:0
    far.x 9:~0 25:~-50 36:~-50
    near.x 9:~0 17:~-30 25:~-10 36:~-10`,
    float: `
    body.y 6:16 14:-46 22:-54> 28:6
    near.y 8:0 14:-40 22:-48> 28:0
    far.y 8:0 14:-56 22:-64> 28:0`,
  },
  attacked: {
    frames: 16,
    every: `
    lamp 0:white 2:red 9:plain
    body.x 0:0< 3:26 9:-5
    chest 0:0< 3:16 9:-4
    head 0:0< 2:-10 5:20 10:-5
    neck 0:0< 3:18 9:-5
    armNear 0:~0< 4:~-34
    armFar 0:~0< 4:~50
    body.y 3:10 8:4`,
  },
  die: {
    frames: 30,
    every: `
    lamp 0:white 3:plain 30:plain
    chest 0:0< 4:18 10:12> 19:-44< 22:-36 26:-42 30:-42
    head 0:0< 4:24 10:-8> 20:-34< 24:-22 28:-30 30:-30
    armNear 4:~-40 10:60> 20:36< 24:52 28:44 30:44
    foreNear 4:~10 20:6 30:6
    armFar 4:~50 12:60> 20:44< 24:60 28:52 30:52
    foreFar 20:4 30:4
    weapon 4:20 10:-20> 21:-92< 23:-84 25:-92 30:-92
    neck 0:0< 4:18 10:0> 22:-44< 25:-36 30:-40`,
    foot: `
    body.x 0:0< 4:30 12:20 20:6 30:6
    body.y 4:8 10:20> 19:96< 21:88 24:96 30:96
    apron 10:0 19:16 30:16
    train 10:0 19:-62 30:-62`,
    hoof: `
    body.x 0:0< 4:24 12:14 30:14
    body 4:6 20:-3 30:-3
    body.y 4:6 10:14> 20:74< 22:68 25:74 30:74`,
  },
};

/** A way between two keys, as the skeleton data writes it. */
export interface Way {
  curve?: number[];
  tweenEasing?: number;
}

export const EASE: Record<string, Way> = {
  '>': { curve: [0.6, 0, 1, 0.75] },
  '<': { curve: [0, 0.35, 0.3, 1] },
  '=': { tweenEasing: 0 },
  '': { curve: [0.4, 0, 0.6, 1] },
};

/** What the lamp lets through in percent, and what it adds. */
export const LAMP: Record<string, Record<string, number>> = {
  plain: {},
  white: { rO: 120, gO: 110, bO: 90 },
  red: { gM: 55, bM: 45, rO: 40 },
  gold: { rO: 70, gO: 44, bO: 4 },
  out: { aM: 0, rM: 40, gM: 30, bM: 30 },
};

/** How a weapon works. */
export const WORK: Record<string, 'thrust' | 'swing' | 'shoot' | 'cast'> = {
  spear: 'thrust',
  serpent: 'thrust',
  halberd: 'swing',
  glaive: 'swing',
  sabre: 'swing',
  sword: 'swing',
  mace: 'swing',
  axes: 'swing',
  bow: 'shoot',
  fan: 'cast',
  staff: 'cast',
  whisk: 'cast',
  lamp: 'cast',
  moon: 'cast',
  brush: 'cast',
};

/** Feet: upper leg, lower leg, length below the knee, which way the knee bends. */
export const FEET: Record<string, [upper: string, lower: string, length: number, bend: number]> = {
  near: ['legNear', 'shinNear', 90, 1],
  far: ['legFar', 'shinFar', 90, 1],
  fn: ['foreLegNear', 'foreHoofNear', 68, 1],
  ff: ['foreLegFar', 'foreHoofFar', 68, 1],
  hn: ['hindLegNear', 'hindHoofNear', 68, -1],
  hf: ['hindLegFar', 'hindHoofFar', 68, -1],
};

/** What hangs loose: spring, how far it turns with its parent, how it lags behind a push, how far the wind lifts it. */
export const LOOSE: Record<string, [spring: number, turn: number, lag: number, lift: number]> = {
  cape: [0.09, 0.3, 0.9, -24],
  train: [0.2, 0.6, 0.5, -10],
  apron: [0.2, 0.6, 0.5, -6],
  tail: [0.1, 0.5, 0.9, -30],
  beard: [0.16, 0.4, 0.6, -18],
  locks: [0.12, 0.4, 0.8, -20],
  plume: [0.14, 0.9, -0.6, 10],
};
