import { openRowsOf } from "@/framework/elements/api/fields/open-rows";
import { viewModel } from "@/framework/screen";
import type { ListedNominee } from "@/records/nominees";
import { isUnnamed, type NewInvestmentAccount, type NewNominee } from "./model";

/** Where the next nominee comes from: entered by hand, or chosen among those that the bank knows. */
export const nomineeChoice = (record: NewInvestmentAccount) =>
  viewModel({
    source: "NEW" as "NEW" | "EXISTING",
    /** The known nominee who is to be completed next. */
    picked: null as ListedNominee | null,
    /** How often one was picked: it tells one choice from the next. */
    count: 0,
    /** A nominee is being completed: another choice would take his place. */
    naming: false,

    /** Nobody is named yet in a section that is still empty: it makes room for a known nominee. */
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
