/*
 * Lets the customer pick the contributors of a bill from the saved beneficiaries, add others by
 * hand, and go on to the form that sets the shares. The table's selection and the rows added by
 * hand count towards one common maximum. On proceeding, both are merged into the shares of a
 * single bill, which lives in this screen's view model and is handed to the next screen.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { newBill } from "../split-bill-request/bill";
import { fetchUpiPayees, type UpiPayee } from "../upi";
import { AnyVpa } from "../vpa-fields";
import { nls } from "./texts";

const { SelectContributors: labels } = nls;

/** Maximum number of contributors besides the customer, as limited by the bank. */
const most = 5;

/**
 * The part of a UpiPayee that is needed for a share, so that chosen beneficiaries and rows entered
 * by hand can be merged into one list.
 */
interface Adhoc {
  name: string;
  vpaId: string;
}

/** The choice of who shares a bill: beneficiaries, and others by their address. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    const vm = viewModel({
      payees: reading(fetchUpiPayees),
      chosen: [] as UpiPayee[],
      others: observable({ list: [] as Adhoc[] }),
      /** The bill with the contributors' shares, which the next screen edits. */
      bill: newBill(),
      // Takes the whole new selection, not just the row that was clicked. With two rows added by
      // hand, a selection of four makes six, so the message appears and the old selection stays.
      // The rows field has the matching limit: with four beneficiaries chosen it allows one row.
      choose(chosen: UpiPayee[]) {
        if (chosen.length + vm.others.list.length > most) showMessages(null, [nls.most]);
        else vm.chosen = chosen;
      },
      async proceed() {
        // Addresses are compared without regard to case, in the same way as the rows field does
        // for its own uniqueness.
        const isChosen = ({ vpaId }: Adhoc) => vm.chosen.some((one) => one.vpaId.toLowerCase() === vpaId.toLowerCase());
        const others = vm.others.list.filter((one) => !isChosen(one)); // those who are already chosen are asked only once
        const contributors = [...vm.chosen, ...others];
        if (!contributors.length) return showMessages(null, [nls.least]);
        // Remembers the amounts that were entered before the customer came back to this screen, by
        // address.
        const amounts = new Map(vm.bill.shares.map(({ vpaId, amount }) => [vpaId, amount]));
        // The list is rebuilt on each submission: contributors who stay keep their amount, new
        // ones start with null, and those no longer chosen drop out. The bill's total and the
        // customer's own share aren't adjusted here, so the next form has to check the sum again.
        vm.bill.shares = contributors.map(({ name, vpaId }) => ({ name, vpaId, amount: amounts.get(vpaId) ?? null }));
        // The bill itself is passed, not a copy, so what is entered in the next form is still
        // there when this method runs again.
        await dashboard.loadComponent("split-bill-request", { bill: vm.bill });
      },
    });
    return vm;
  },
  (vm) => (
    <FormPage sendsNothing submit={labels.Proceed} onSubmit={vm.proceed}>
      <SearchBox rows={vm.payees} searchFields={["name", "vpaId"]} searchBy={nls.search}>
        {(rows) => (
          <Table
            label={nls.componentHeader}
            rows={rows}
            empty={labels.none}
            columns={[
              { key: "name", label: labels.ContributorName, before: ({ name, picture }) => <Portrait name={name} picture={picture} /> },
              { key: "vpaId", label: labels.VPAId },
            ]}
            selected={vm.chosen}
            onSelect={vm.choose}
          />
        )}
      </SearchBox>
      <FormSection>
        <RowsField
          label={labels.AddAdhocContributor}
          add={labels.AddAdhocContributor}
          max={most - vm.chosen.length}
          help={vm.chosen.length + vm.others.list.length >= most && nls.most}
          unique={({ vpaId }) => vpaId.toLowerCase()}
          newRow={(): Adhoc => ({ name: "", vpaId: "" })}
          summary={({ name, vpaId }) => bidi`${name} (${vpaId})`}
          {...field(vm.others, "list")}
        >
          {(row) => (
            <>
              <TextField label={labels.ContributorName} required maxLength={40} {...field(row, "name")} />
              <AnyVpa label={labels.VPAId} {...field(row, "vpaId")} />
            </>
          )}
        </RowsField>
      </FormSection>
    </FormPage>
  ),
  { heading: nls.componentHeader, readsOnce: "payees" },
);
