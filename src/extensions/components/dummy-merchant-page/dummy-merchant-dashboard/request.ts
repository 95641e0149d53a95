/** Merchants that a tester can stand for. Only GENERIC has a request of another form. */
export const merchantNames =
  "MPVAT PONDVAT DELHIVAT ICEGATE KRTVAT UPVAT GRAS KOTAKSI SEDK MHCST Excise FundsMiddle KHAJANE KSBCL EMandate GENERIC".split(" ");

/** What each slot is called in a request: the encrypted data, the merchant's code, the request's fields. */
const names =
  `encData pid fldSucStatFlg fldFailStatFlg fldDatTimeTxn fldAcctFlg fldAcctNo fldMerchRefNbr fldChecksum fldTxnAmt fldTxnCurr fldTxnScAmt
  fldAddDtl1 fldAddDtl2 fldAddDtl3 fldReturnUrl`.split(/\s+/);
const firstFree = 16;
const firstDate = 45;
export const slotCount = 47;

type Pair = [name: string, value: string];
const body = (pairs: Pair[]) => `${new URLSearchParams(pairs)}`;

/** The slots from one to before another, by the names that they are sent under. */
const from = (slots: readonly string[], start: number, end: number, name: (slot: number) => string): Pair[] =>
  slots.slice(start, end).map((value, at) => [name(start + at), value]);

const dates = (slots: readonly string[]) => from(slots, firstDate, slotCount, (slot) => `fldDate${slot - firstDate + 20}`);

export function plainRequest(merchantName: string, slots: readonly string[]): string {
  const isGeneric = merchantName === "GENERIC";
  const [encData = "", code = ""] = slots;
  return body([
    ...(isGeneric
      ? ([
          ["encData", encData],
          ["PID", code],
        ] as Pair[])
      : []),
    ...from(slots, 2, firstFree, (slot) => names[slot]!),
    ...from(slots, firstFree, firstDate, (slot) => `fldFree${slot - firstFree + 1}`),
    ...dates(slots),
    ...(isGeneric ? [] : ([["fldMerchCode", code]] as Pair[])),
  ]);
}

export const encryptedRequest = (slots: readonly string[]): string => body(from(slots, 0, 2, (slot) => names[slot]!));

/** Asks what became of a payment. Sent by GET it also has what an encrypted request has. */
export const verificationRequest = (slots: readonly string[], first: 0 | 2): string =>
  body([
    ...from(slots, first, firstFree, (slot) => names[slot]!),
    ...from(slots, firstFree, firstDate, (slot) => `fldRef${slot - 14}`),
    ...dates(slots),
  ]);
