import type { Account } from "@/records/accounts";
import { nls } from "@/resources/nls/account-input";

const products = new Set(
  `190 183 182 184 185 181 188 154 63 1256 1176 1177 1811 1257 1810 1254
  1251 187 189 192 193 186 1252 1253 1255 1258 1281 1282 1283 1284 1285 1286`.split(/\s+/),
);

/** Offers only accounts that their one owner can move to another branch online: `<AccountInput {...onlineTransfer} … />`. */
export const onlineTransfer = {
  parser: ({ accounts }: { accounts: Account[] }) =>
    accounts.filter(({ productDTO, holdingPattern }) => holdingPattern !== "JOINT" && productDTO && products.has(productDTO.productId)),
  empty: nls.transferCasaError,
};
