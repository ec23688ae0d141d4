type Region = [province: string, cities: [city: string, districts: string[]][]];

const tree: Region[] = [
  [
    "浙江省",
    [
      ["杭州市", ["上城区", "拱墅区", "西湖区", "滨江区", "萧山区", "余杭区", "临平区", "钱塘区"]],
      ["宁波市", ["海曙区", "江北区", "鄞州区", "镇海区"]],
      ["温州市", ["鹿城区", "龙湾区", "瓯海区"]],
    ],
  ],
  [
    "江苏省",
    [
      ["南京市", ["玄武区", "秦淮区", "鼓楼区", "江宁区"]],
      ["苏州市", ["姑苏区", "虎丘区", "吴中区", "工业园区"]],
    ],
  ],
  ["上海市", [["上海市", ["黄浦区", "徐汇区", "静安区", "杨浦区", "浦东新区"]]]],
  [
    "广东省",
    [
      ["广州市", ["天河区", "越秀区", "海珠区", "番禺区"]],
      ["深圳市", ["福田区", "南山区", "罗湖区", "龙岗区"]],
    ],
  ],
];

/** The region tree in the host's form: three flat lists that refer to each other by id. */
export const regions = flatten(tree);

function flatten(regionTree: Region[]) {
  const provinceList: object[] = [];
  const cityList: object[] = [];
  const areaList: object[] = [];
  for (const [name, cities] of regionTree) {
    const provinceId = String(provinceList.length + 1);
    provinceList.push({ provinceId, name });
    for (const [alipayName, districts] of cities) {
      const townId = String(cityList.length + 33);
      cityList.push({ townId, provinceId, alipayName });
      for (const district of districts)
        areaList.push({ areaId: String(areaList.length + 301), townId, name: district });
    }
  }
  return { provinceList, cityList, areaList };
}
