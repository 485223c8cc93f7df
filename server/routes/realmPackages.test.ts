/*
 * Lets two players of one realm share the stock of its packages: one buys and claims, the other
 * looks on and collects pushes. The table row is changed so that a single package is left, which
 * shows the last sale, the refusal after it and the one push in a short run. The second test buys
 * the same package until the level is too low.
 */
import { expect, test } from 'vitest';
import { costsOf } from '#activity/offers/offers';
import { packageIds } from '#content/tables/ids';
import type { RealmRecord } from '#festivals/realmPackages/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { table } from '#framework/table';
import { route } from '#net/route';
import { SOLD_OUT } from '#server/activities';
import { countOf, grant } from '#server/bag';
import { connect, type Guest, visitAs } from '#server/testing';

const { realm } = packageIds;

test('everybody who looks sees a sale, the last one is sold once, and flags are claimed once', async () => {
  const { server, guest, document, end } = await visitAs('midway', { runs: [realm] });
  const other = await connect(server);
  await other.ask(route.login, { id: 'somebody', zone: '1' });
  const row = table.getFromGroup('rechargeReward', realm, 1);
  // Of 96 packages 95 are gone at the start, so one is left. With nine allowed to each player, the
  // second purchase must fail for the stock and not for the player's own limit.
  changeRow('rechargeReward', [realm, 1], { ...row, times: 9, totalTimes: 96, vipNeeds: [0, 9] });
  const claim = (who: Guest, args: object) => who.ask(route.claimActivity, { actId: realm, args });
  const buy = async (id = 1) => (await claim(guest, { act: 'buy', id })).code;
  const heard = () => other.pushes.flatMap(({ zoneLimitPackage }) => (zoneLimitPackage ? [zoneLimitPackage] : []));

  expect((await claim(other, { act: 'query' })).act).toEqual({ 1: 95, 2: 122, 3: 256 });
  await other.ask(route.switchChannel, { channel: 'zoneLimitPackage', switch: 1, inZone: true });
  grant(document, [[itemIds.ITEM_DIAMOND, 10_000]]);
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  // The package may itself hold diamonds, which lower what is missing afterwards.
  const gift = row.rewards?.find(([id]) => id === itemIds.ITEM_DIAMOND)?.[1] ?? 0;
  expect([await buy(), await buy(), await buy(9)]).toEqual([0, SOLD_OUT, code.FAIL]);
  expect(diamonds - countOf(document, itemIds.ITEM_DIAMOND)).toBe(costsOf(row)[0][1] - gift);
  await other.ask(route.queryEntry);
  // Exactly one push: the two refused purchases tell nobody.
  expect(heard()).toEqual([{ 1: 96, 2: 122, 3: 256 }]);
  // The words after the activity name the package. An order for money meets the same empty stock.
  const order = { id: row.chargeId?.[0], channel: 'default', chargeType: `${realm}_1` };
  expect((await guest.ask(route.pay, order)).code).toBe(SOLD_OUT);

  // Sets the player's own count directly, for the rclaim below.
  document.activity[realm].record = { ...document.activity[realm].record, count: 98 } satisfies RealmRecord;
  const flag = { act: 'claim', id: 1, times: 50 };
  const codes = [];
  for (const args of [flag, flag, { ...flag, times: 100 }, { ...flag, times: 51 }, { act: 'rclaim', id: 2 }])
    codes.push((await claim(guest, args)).code);
  // With 96 sold, mark 50 is paid once and mark 100 is not reached. 51 is refused though enough
  // are sold, as there is no such mark.
  expect(codes).toEqual([0, code.CANT_CLAIM, code.CANT_CLAIM, code.CANT_CLAIM, 0]);
  expect((document.activity[realm].record as RealmRecord).reward).toEqual({ 1: { 50: 1 } });
  other.client.disconnect();
  await end();
});

test('who has bought one needs a higher level for the next', async () => {
  const { guest, document, end } = await visitAs('midway', { runs: [realm] });
  grant(document, [[itemIds.ITEM_DIAMOND, 10_000]]);
  document.vip = 2;
  const buy = async () => (await guest.ask(route.claimActivity, { actId: realm, args: { act: 'buy', id: 2 } })).code;
  // The level needed depends on how many were bought before: level 2 is enough for two, not for
  // the third.
  expect([await buy(), await buy(), await buy()]).toEqual([0, 0, code.VIP_NOET_ENOUGH]);
  await end();
});
