/** A newcomer's first fight: a general runs ahead of the army, speaks, and fells the first who stands in its way. */
import { guestModel } from '../tables/fights/models.ts';
import { vfxId } from '../tables/fights/vfx.ts';

export default {
  firstFight: `
<cinematic>
  <clip id="charge">
    <frame>
      <new id="camera" class="camera" import="camera" />
      <new id="general" class="actor" model="${guestModel('zhaoyun')}" pos="-60,445" dir="1,0" />
      <new id="scout" class="actor" model="${guestModel('scout')}" pos="860,445" dir="-1,0" />
      <act id="general" fn="move" pos="330,445" dir="1,0" v="640" />
      <call id="general" fn="talk" str="主公，看末将破阵！" time="0.6" wait="1.6" />
      <call id="scout" fn="move" pos="500,445" dir="-1,0" v="590" />
      <call id="camera" fn="toscale" scale="1.15" dur="0.6" />
    </frame>
    <frame>
      <call id="general" fn="anim" anim="skill" loop="1" target="scout" />
      <call id="general" fn="vfx" vfx="${vfxId('greatStab')}" />
    </frame>
    <frame time="0.85">
      <new id="blow" class="vfx" vfx="${vfxId('lanceStorm')}" target="scout" />
      <call id="scout" fn="kill" type="3" />
    </frame>
    <frame time="0.5">
      <call id="camera" fn="toscale" scale="1" dur="0.6" />
      <act id="general" fn="move" pos="900,445" v="760" />
    </frame>
  </clip>
</cinematic>`,
};
