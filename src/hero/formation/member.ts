/** What the formation tells the player's heroes and asks of them. */
import type { DataSource } from '#framework/values/dataSource';
import type {} from '#ui/util/heroes';

declare module '#ui/util/heroes' {
  interface OwnHero {
    readonly sid: string;
    readonly cid: number;
    /** he fights in one of the two teams */
    readonly dsIsEmbattle: DataSource<boolean>;
    /** in which one, when he was last seen there */
    readonly dsEmbattleTeam: DataSource<number>;
    readonly dsIsAssist: DataSource<boolean>;
    /** other fetters are on: his properties are out of date */
    activeFetter(): void;
    /** switches off what his equipment no longer holds */
    updateArmorFetter(): void;
    /** look again at the dots of his gems and runes */
    upGem(): void;
    upRunic(): void;
  }
}
