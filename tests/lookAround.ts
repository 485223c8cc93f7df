/** What somebody sees who stands before the screen: what can be tapped, what is a tab, and how to leave. */
import type { Container } from 'pixi.js';
import type { Box } from '#engine/display/box';
import type { List } from '#engine/lists/list';
import type { Director } from '#framework/director';
import type { Scene } from '#ui/scene';
import type { View } from '#ui/view';

declare const director: Director;
declare const network: { _pendingRequestHandlers: Set<unknown>; requests: { timer?: number } };
declare const com: { getLoginAgent(): { isAuthenticated: boolean } };
declare function getClassName(object: object): string;
declare const ui: { List: typeof List; TabBar: typeof List; Label: new () => Box & { text: string } };
declare const misc: { BtnTab: new () => Box };

/** In pixels of the page. */
export interface Spot {
  x: number;
  y: number;
  /** where it is: the view, then its parts */
  name: string;
}

/** Runs in the page: sees its global names only, and nothing of this file. */
export function lookAround() {
  const TAP = 'pointertap';
  const WAYS_OUT = [/Close|Back|Return/, /Cancel|Skip|Exit/, /Ok|OK|Confirm|Claim|Get|Enter/];
  const scene = () => director.scene as unknown as Scene;
  const top = () => scene().topView as View;

  function* seen(box: Container): Generator<Box> {
    if (!box.visible || box.alpha === 0 || box.eventMode === 'none') return;
    yield box as Box;
    if (box.interactiveChildren) for (const child of box.children) yield* seen(child);
  }

  /** What its view calls it, or which row of a list it is. */
  function partName(box: Container): string | undefined {
    const { itemIndex, ord } = box as { itemIndex?: number; ord?: number };
    if (itemIndex !== undefined) return `${itemIndex}`;
    if (ord !== undefined) return `ord${ord}`;
    for (let owner = box.parent; owner; owner = owner.parent) {
      const name = Object.keys(owner).find((key) => !key.startsWith('_') && owner?.[key as never] === box);
      if (name && name !== 'parent' && name !== 'owner') return name;
      if (owner.parent === scene().display) return undefined;
    }
    return undefined;
  }

  function nameOf(box: Container): string {
    const names: string[] = [];
    for (let at: Container | null = box; at && at !== scene().display; at = at.parent) {
      const isView = at.parent === scene().display;
      const name = isView ? getClassName(at) : partName(at);
      if (name) names.unshift(name);
    }
    return names.join('/');
  }

  const hears = (box: Container): boolean =>
    box.listenerCount(TAP) > 0 && !(box instanceof ui.List)
      ? true
      : box.parent instanceof ui.List && box.parent.listenerCount('itemTap') > 0;

  function hit(x: number, y: number): Container | null {
    const { renderer } = director.$root.stage;
    renderer.events.rootBoundary.rootTarget = renderer.lastObjectRendered as Container;
    return renderer.events.rootBoundary.hitTest(x, y);
  }

  function spot(x: number, y: number, name: string): Spot {
    const { renderer, width } = director.$root.stage;
    const { left, top, width: shown } = renderer.canvas.getBoundingClientRect();
    const scale = shown / width;
    return { x: left + x * scale, y: top + y * scale, name };
  }

  /** Where a finger meets it; nothing when something else lies over its middle. */
  function reach(box: Box): Spot | undefined {
    const start = box.toGlobal({ x: 0, y: 0 });
    const end = box.toGlobal({ x: box.width, y: box.height });
    const { width, height } = director.$root.stage;
    const x = (Math.max(start.x, 0) + Math.min(end.x, width)) / 2;
    const y = (Math.max(start.y, 0) + Math.min(end.y, height)) / 2;
    if (end.x <= 0 || end.y <= 0 || start.x >= width || start.y >= height || end.x <= start.x) return undefined;
    for (let at = hit(x, y); at; at = at.parent) {
      if (at === box) return spot(x, y, nameOf(box));
      if (hears(at)) return undefined;
    }
    return undefined;
  }

  /** Taps it, wherever it lies. */
  function tap(box: Box): void {
    const { itemIndex } = box as { itemIndex?: number };
    if (box.parent instanceof ui.List && itemIndex !== undefined) box.parent.tapItem(itemIndex);
    else box.emit(TAP, { target: box, global: box.toGlobal({ x: 0, y: 0 }), stopPropagation() {} } as never);
  }

  /** Buttons whose rows name an event, and banners: they lead to another screen. */
  const leads = (box: Box): boolean => {
    const { _cdata_: row, data } = box as { _cdata_?: object; data?: { banner?: unknown } };
    return !!row || data?.banner !== undefined;
  };

  const touchable = (box: Container): Box[] => [...seen(box)].filter(hears);

  /** The dimmed part beside a pop-up, if a tap there closes it. */
  function outside(): Spot | undefined {
    const { mask } = scene();
    if (mask.owner !== top() || !top().config.tapOutsideClose) return undefined;
    const { width, height } = director.$root.stage;
    const free = [0.02, 0.1, 0.9, 0.98].find((share) => hit(width / 2, height * share) === mask);
    return free ? spot(width / 2, height * free, 'beside it') : undefined;
  }

  return {
    top: () => scene().topViewName,

    /** Everything in sight that answers a tap. */
    spots: (): Spot[] => [...touchable(scene().display).map(reach), outside()].flatMap((spot) => spot ?? []),

    /** How a player would leave what is on top. */
    wayOut(): Spot | undefined {
      const bar = scene().findLastViewByName('main.WidgetMainBottom') as
        | (View & { bnClose: Box; tabbars: List })
        | null;
      const home = bar?.visible ? reach(bar.tabbars.rendererAt(0) as Box) : undefined;
      if (top() === scene().baseView && home) return home;
      const own = touchable(top());
      const named = (pattern: RegExp) => own.filter((box) => pattern.test(partName(box) ?? ''));
      const first = (boxes: Box[]) => boxes.map(reach).find(Boolean);
      return (
        first(named(/^(bn|btn)Close$/)) ??
        first(named(WAYS_OUT[0])) ??
        (bar?.visible ? reach(bar.bnClose) : undefined) ??
        outside() ??
        first(named(WAYS_OUT[1])) ??
        first(named(WAYS_OUT[2])) ??
        first(own.filter((box) => box.width * box.height > (director.width * director.height) / 2)) ??
        home
      );
    },

    /** What leads to other screens from here, also what lies behind an edge. In the city that is all that can be tapped. */
    doors(): string[] {
      if (scene().topViewName === 'main.SceneMainTower') return touchable(scene().display).map(nameOf);
      return touchable(top()).filter(leads).map(nameOf);
    },

    /** False when it is not there any more. */
    open(name: string): boolean {
      const box = touchable(scene().display).find((box) => nameOf(box) === name);
      if (box) tap(box);
      return !!box;
    },

    /** Rows of which one is chosen, and how many there are; a single tab has -1. */
    tabs: (): [name: string, count: number][] =>
      [...seen(top())].flatMap((box) => {
        if (box instanceof misc.BtnTab && !(box.parent instanceof ui.List)) return [[nameOf(box), -1]];
        if (!(box instanceof ui.List) || !box.listenerCount('itemTap') || box.selectedIndex < 0) return [];
        const { length } = box.items;
        return length > 1 ? [[nameOf(box), box instanceof ui.TabBar ? length : Math.min(length, 8)]] : [];
      }),

    choose(name: string, row: number): void {
      const box = [...seen(top())].find((box) => nameOf(box) === name);
      if (box instanceof ui.List) box.tapItem(row);
      else if (box) tap(box);
    },

    /** Waits until nothing opens or closes any more and the server has answered. Tells what is on top then. */
    async rest(): Promise<string> {
      let still = 0;
      let before: unknown;
      for (let frames = 0; still < 4; frames++) {
        if (frames > 3000) return 'nothing, for ever';
        await new Promise(requestAnimationFrame);
        const base = getClassName(scene().baseView);
        if (base === 'login.SceneLogin') return base;
        const view = top();
        const waits = network._pendingRequestHandlers.size || network.requests.timer !== undefined;
        const isThere = com.getLoginAgent().isAuthenticated && !waits && view?.parent && view.touchChildren;
        still = isThere && view === before ? still + 1 : 0;
        before = view;
      }
      return `${scene().topViewName}`;
    },

    /** Keys that stand in place of their texts, and what is left of a number that was never there. */
    missingTexts: (): string[] =>
      [...seen(scene().display)].flatMap((box) => {
        const words = box instanceof ui.Label ? (box.text.match(/\[\w*[a-z]\w*\]|NaN|undefined/g) ?? []) : [];
        return words.map((word) => `${word} in ${nameOf(box)}`);
      }),
  };
}

export type Surroundings = ReturnType<typeof lookAround>;
