/** What the names are made of that a newcomer is offered. */
import type { Pair } from './names.ts';
import { table } from './table.ts';

/**
 * Splits at spaces, then at the colon: `赵:Zhao` becomes the pair 赵 and Zhao. The cast checks
 * nothing, so a word without a colon would have no English half. The space before a quote that is
 * followed by `+` matters too: without it `朱:Zhu` and `秦:Qin` would run together into one word.
 * The exported lists keep both halves, while the tables take the Chinese one alone.
 */
const pairs = (words: string): Pair[] => words.split(' ').map((word) => word.split(':') as unknown as Pair);

export const families = pairs(
  '赵:Zhao 钱:Qian 孙:Sun 李:Li 周:Zhou 吴:Wu 郑:Zheng 王:Wang 冯:Feng 陈:Chen 蒋:Jiang 沈:Shen 韩:Han 杨:Yang 朱:Zhu ' +
    '秦:Qin 许:Xu 何:He 吕:Lü 张:Zhang 孔:Kong 曹:Cao 严:Yan 华:Hua 魏:Wei 姜:Jiang 诸葛:Zhuge 司马:Sima 夏侯:Xiahou 公孙:Gongsun',
);
export const given = pairs(
  '长歌:changge 云飞:yunfei 子衿:zijin 青岚:qinglan 怀瑾:huaijin 凌霄:lingxiao 扬帆:yangfan 天行:tianxing 伯安:boan 仲谋:zhongmou ' +
    '叔达:shuda 季常:jichang 元直:yuanzhi 文若:wenruo 公明:gongming 子敬:zijing 承影:chengying 惊鸿:jinghong 逐鹿:zhulu 问渠:wenqu ' +
    '思远:siyuan 致远:zhiyuan 明哲:mingzhe 安国:anguo 定邦:dingbang 景行:jingxing 若水:ruoshui 听雪:tingxue 临风:linfeng 望舒:wangshu ' +
    '星河:xinghe 沧海:canghai 流云:liuyun 归鸿:guihong 孤城:gucheng 铁衣:tieyi 射虎:shehu 饮马:yinma 揽月:lanyue 乘风:chengfeng ' +
    '北辰:beichen 南星:nanxing 东篱:dongli 西楼:xilou 玄策:xuance 白羽:baiyu 赤霄:chixiao 苍梧:cangwu 墨染:moran 砚秋:yanqiu ' +
    '清和:qinghe 朝歌:zhaoge 暮雨:muyu 晨曦:chenxi 平野:pingye 长风:changfeng 知秋:zhiqiu 未央:weiyang 横江:hengjiang 观海:guanhai',
);

export const newcomerNames: readonly Pair[] = [...families, ...given];

const rows = (names: readonly Pair[]) => names.map(([NAME]) => ({ NAME }));

export default [table('nameFamily', rows(families)), table('nameMale', rows(given))];
