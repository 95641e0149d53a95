/** The product IDs of each account type. A single ID must match as written, a range is compared by number. */
const products = {
  NO: "104 1205 1269",
  SB: "100 101 102 105-140 142 1201 1202 1203 1209 1210 1212 1214-1228 1230 1231 1233 1238 1241-1245 1260 1261 1263 1265 1267",
  CA: "191 201-214 217 218 239-249 1101-1109 1113-1120 1301-1307 1309 1310 1315 1317 1319 1321 1325-1328 1652 1653",
  OD: "215 220 224-230 235 250-286 290 1121-1125 1127 1129-1149 1191 1192 2000",
  NR: "103 1204 1268",
};

const isAmong = (productId: string) => (ids: string) => {
  const [from, to] = ids.split("-");
  return to ? Number(productId) >= Number(from) && Number(productId) <= Number(to) : productId === from;
};

/** "NA" if the product belongs to none of these types. */
export type AccountType = keyof typeof products | "NA";

/** Returns the account type of a product, which determines the available cheque books. */
export const accountType = (productId: string): AccountType =>
  (Object.keys(products) as (keyof typeof products)[]).find((type) => products[type].split(" ").some(isAmong(productId))) ?? "NA";
