import { by, get } from "../server/resource";

const rupees = (amount: number) => ({ amount, currency: "INR" });

/** Bills of exchange that the company still gets money for, and those that it has to pay. */
export default by(
  ["CORP"],
  [
    get("bills/summary", {
      billsSummaryDTOs: [
        { billType: "RECEIVABLE", standaloneBills: rupees(1_250_000), billsUnderLC: rupees(3_400_000) },
        { billType: "PAYABLE", standaloneBills: rupees(820_000.5), billsUnderLC: rupees(1_975_000) },
      ],
    }),
  ],
);
