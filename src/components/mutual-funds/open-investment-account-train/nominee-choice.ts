import { openRowsOf } from "@/framework/elements/api/fields/open-rows";
import { viewModel } from "@/framework/screen";
import type { ListedNominee } from "@/records/nominees";
import { isUnnamed, type NewInvestmentAccount, type NewNominee } from "./model";

/** How the next nominee is added: as a new person, or chosen from those that the bank already knows. */
export const nomineeChoice = (record: NewInvestmentAccount) =>
  viewModel({
    source: "NEW" as "NEW" | "EXISTING",
    /** The nominee that was chosen from the list, until the row for the missing details has opened. */
    picked: null as ListedNominee | null,
    /** How many nominees were chosen from the list so far. When it changes, the list of rows is created again with the chosen one. */
    count: 0,
    /** True while a nominee is being edited. No other one can be chosen from the list then, as it would replace this one. */
    naming: false,

    /** Closes a new row in which nothing was entered yet, to make room for a nominee from the list. */
    sourceChanged() {
      const open = openRowsOf(record);
      if (open.has("nominees") && isUnnamed(open.get("nominees")!.row as NewNominee)) open.delete("nominees");
    },
    pick(nominee: ListedNominee) {
      this.picked = nominee;
      this.count++;
    },
    taken() {
      this.picked = null;
    },
  });
