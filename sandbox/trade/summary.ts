/*
 * Sums up the letters of credit and guarantees of a company that expire by a given date. Each list
 * is narrowed to the user's own contracts, then to the active ones, then to those that expire in
 * time, and is reduced to plain entries. The count, the total and the list in the reply come from
 * the same entries, so they agree.
 */
import type { Amount } from "@/base-models/values";
import { by, get } from "../server/resource";
import { expiringBy, ownOf, worth } from "./data/contract-rules";
import { guarantees, letters } from "./data/contracts";

const entry = (amount: Amount, expiryDate: string | null, referenceNo: string) => ({ amount, expiryDate, referenceNo });
const totalOf = (entries: { amount: Amount }[]) => worth(entries.map(({ amount }) => amount));

/** Contracts that expire by a date. The totals are in the bank's currency, because the contracts can be in several. */
export default by(
  ["CORP"],
  [
    get("tradefinance/summary?expiryDate={expiryDate}", ({ user, expiryDate }) => {
      const open = <T extends { contractStatus: string }>(list: T[]) => list.filter(({ contractStatus }) => contractStatus === "ACTIVE");
      const credits = expiringBy(open(ownOf(user, letters)), expiryDate);
      // The order of the two types must match the names on the left. The inner `expiryDate` is
      // that of the contract and hides the requested one. The cast is needed because `map` returns
      // an array without a fixed length.
      const [imports, exports] = (["Import", "Export"] as const).map((type) =>
        credits.filter(({ lcType }) => lcType === type).map(({ amount, expiryDate, id }) => entry(amount, expiryDate, id)),
      ) as [ReturnType<typeof entry>[], ReturnType<typeof entry>[]];
      const guaranteed = expiringBy(open(ownOf(user, guarantees)), expiryDate).map(({ contractAmount, expiryDate, bgId }) =>
        entry(contractAmount, expiryDate, bgId),
      );
      return {
        importLCCount: imports.length,
        importLCTotalAmount: totalOf(imports),
        importLetterOfCreditDTOs: imports,
        exportLCCount: exports.length,
        exportLCTotalAmount: totalOf(exports),
        exportLetterOfCreditDTOs: exports,
        bankGuaranteeCount: guaranteed.length,
        bankGuaranteeTotalAmount: totalOf(guaranteed),
        bankGuaranteeDTOs: guaranteed,
      };
    }),
  ],
);
