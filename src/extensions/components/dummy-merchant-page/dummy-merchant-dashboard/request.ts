/** The merchants that a tester can act as. Only GENERIC uses a different form of request. */
export const merchantNames =
  "MPVAT PONDVAT DELHIVAT ICEGATE KRTVAT UPVAT GRAS KOTAKSI SEDK MHCST Excise FundsMiddle KHAJANE KSBCL EMandate GENERIC".split(" ");

/** The name of each slot in a request: the encrypted data, the merchant's code and then the request's fields. */
const names =
  `encData pid fldSucStatFlg fldFailStatFlg fldDatTimeTxn fldAcctFlg fldAcctNo fldMerchRefNbr fldChecksum fldTxnAmt fldTxnCurr fldTxnScAmt
  fldAddDtl1 fldAddDtl2 fldAddDtl3 fldReturnUrl`.split(/\s+/);
const firstFree = 16;
const firstDate = 45;
export const slotCount = 47;

type Pair = [name: string, value: string];
const body = (pairs: Pair[]) => `${new URLSearchParams(pairs)}`;

/** Returns the slots from `start` up to, but not including, `end`, each with the name under which it is sent. */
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

/**
 * Returns a request for the status of a payment. If `first` is 0, as for GET, it also contains the encrypted data and the merchant's code.
 */
export const verificationRequest = (slots: readonly string[], first: 0 | 2): string =>
  body([
    ...from(slots, first, firstFree, (slot) => names[slot]!),
    ...from(slots, firstFree, firstDate, (slot) => `fldRef${slot - 14}`),
    ...dates(slots),
  ]);
