/*
 * Opens accounts for four sample companies when the seed callback runs, so that linked companies
 * have something to show. Importing the module is enough, as it exports nothing.
 */
import { demandDeposit, deposit, loan } from "../../data/accounts";
import { months } from "../../data/dates";
import { openAccount } from "../../data/ledger";
import { parties } from "../../data/parties";
import { seed } from "../../server/state";

/** Sample accounts of the companies that can be linked to the sample company. */
seed(() => {
  const { dyeWorks, retailer, mills, exporter } = parties;
  // One shared start, so that every account's opening entry has the same date.
  const begins = months(-6);
  openAccount(demandDeposit(dyeWorks, "100300009111", "Current Account"), [1_250_000, "Opening balance", begins]);
  // A dormant account that still holds money, next to an active one of the same company.
  openAccount(demandDeposit(dyeWorks, "100300009112", "Current Account", { status: "DORMANT" }), [18_400, "Opening balance", begins]);
  openAccount(deposit(dyeWorks, "100330009111", "Term Deposit", 6, 6, 6.9), [800_000, "Opening balance", begins]);
  // The loan opens with a negative amount because it's owed to the bank, while the other accounts
  // open with positive ones.
  openAccount(loan(dyeWorks, "100350009111", "Machinery Loan", 6, 54, 10.4), [-2_200_000, "Disbursement", begins]);
  openAccount(demandDeposit(retailer, "100500009221", "Current Account"), [6_400_000, "Opening balance", begins]);
  openAccount(demandDeposit(mills, "100400009331", "Current Account"), [2_150_000, "Opening balance", begins]);
  openAccount(demandDeposit(exporter, "100200009441", "Current Account"), [940_000, "Opening balance", begins]);
  openAccount(deposit(retailer, "100530009221", "Term Deposit", 6, 18, 7.1), [3_000_000, "Opening balance", begins]);
});
