/*
 * Lets administrators maintain the list of merchants and fetch a QR code for each. Creating and
 * updating accept the same fields and run the same check before the list is touched. The merchant
 * code is the key for every lookup, so it is unique on creation and can't be changed by an update.
 */
import { merchants } from "../data/merchants";
import { codeOf } from "../data/pictures";
import { file } from "../server/document";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { type Fields, oneOf, type Shaped } from "../server/shape";

/**
 * A question mark in a key makes the field optional. The literal types are kept so that `Shaped`
 * can derive the body's type from them.
 */
const takes = {
  merchantCode: "text",
  merchantDescription: "text",
  accountType: oneOf("CSA", "GL"),
  "accountId?": "text",
  "staticUrl?": "text",
  "dynamicUrl?": "text",
} as const satisfies Fields;

/** Customers' browsers are sent to these addresses, so they have to be web pages. */
function check({ accountId, staticUrl, dynamicUrl }: Shaped<typeof takes>): void {
  // An absent or empty ID passes; otherwise 6 to 20 digits are needed, so "12345" is refused.
  if (accountId && !/^\d{6,20}$/.test(accountId)) refuse("PERN_MER_0001", "Please enter valid Account ID/number");
  // Accepts http, https or a path on the same site. "/pay/done" passes, but "//host/done" doesn't,
  // because browsers read two slashes as the start of another host.
  for (const [address, kind] of [
    [staticUrl, "Static"],
    [dynamicUrl, "Dynamic"],
  ])
    if (address && !/^(https?:\/\/|\/(?!\/))/.test(address)) refuse("PERN_MER_0002", say`Please enter valid ${kind} URL`);
}

const found = (merchantCode: string) => findOrRefuse(merchants, merchantCode, "merchantCode");

/** The merchants that can send customers to the bank to pay, as maintained by staff. */
export default by(
  ["ADMIN"],
  [
    get("payments/merchants", ({ query }) => ({ merchantDTOs: where(merchants, query, "merchantCode~", "merchantDescription~") })),
    get("payments/merchants/{merchantCode}", ({ merchantCode }) => ({ merchantDTO: found(merchantCode) })),
    task("MR_M_CMR", "Create Merchant", [
      post("payments/merchants", takes, ({ body }) => {
        check(body);
        if (merchants.some(({ merchantCode }) => merchantCode === body.merchantCode))
          refuse("PERN_MER_0003", "A merchant with this ID already exists.");
        merchants.push(body);
      }),
    ]),
    task("MR_M_UMR", "Update Merchant", [
      put("payments/merchants/{merchantCode}", takes, ({ merchantCode, body }) => {
        check(body);
        // Later sources win: a dynamic address missing from the body is cleared, and the code in
        // the path overrides the one in the body.
        Object.assign(found(merchantCode), { dynamicUrl: undefined }, body, { merchantCode });
      }),
    ]),
    task("MR_M_DMR", "Delete Merchant", [
      remove("payments/merchants/{merchantCode}", ({ merchantCode }) =>
        discard(merchants, found(merchantCode).merchantCode, "merchantCode"),
      ),
    ]),
    get("payments/transfers/qrCode/merchants/{merchantCode}", ({ merchantCode, query }) => {
      const { merchantCode: beneCode, merchantDescription: name } = found(merchantCode);
      const picture = codeOf(JSON.stringify({ beneCode, name }));
      // Only the exact text "true" gives a PNG file; otherwise the same picture is returned as
      // base64 text.
      return query.get("download") === "true"
        ? file(`${beneCode}.png`, "image/png", new Uint8Array(picture))
        : new Response(picture.toString("base64"), { headers: { "Content-Type": "text/plain" } });
    }),
  ],
);
