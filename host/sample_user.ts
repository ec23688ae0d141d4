/** Who is logged in, for host and API alike. */
export const sampleUser = {
  userId: 20260418,
  name: "林小夏",
  mobile: "13800138000",
  token: "stand-in-token",
  town: { id: 33, name: "杭州" },
  address: "浙江省杭州市西湖区文三路 138 号",
  location: { latitude: "30.2768", longitude: "120.1330" },
};
