import { observable, observableRef } from "mobx";
import { nls } from "@/extensions/resources/nls/unclear-funds";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import { AccountInput } from "@/framework/elements/api/account-input";
import { field } from "@/framework/elements/api/field";
import { FormSection } from "@/framework/elements/api/form-section";
import { reading } from "@/framework/elements/api/reading";
import { Table } from "@/framework/elements/api/table";
import type { Amount } from "@/framework/elements/api/value";
import { type ComponentParams, screen } from "@/framework/screen";

/** An amount that is credited but may still be refused by the bank that owes it. */
interface Fund {
  date: string;
  clearingDate: string;
  description: string;
  amount: Amount;
}

async function fetchUnclearFunds(srcAccount: string): Promise<Fund[]> {
  const read: Promise<{ unclearFunds?: Fund[] }> = baseService.fetch({ url: "UnclrFunds/{srcAccount}", version: "cz/v1" }, { srcAccount });
  return (await read).unclearFunds ?? [];
}

const unclearFunds = ({ dashboard, params }: ComponentParams<{ id?: Identifier }>) =>
  observable(
    {
      id: params.id,
      account: null as Account | null,
      funds: reading(fetchUnclearFunds),

      opened() {
        dashboard.headerName = nls.header;
      },
      selectAccount(account: Account | null) {
        this.funds.clear();
        if (account) this.funds.read(account.id.value);
      },
    },
    { account: observableRef, funds: false },
    { autoBind: true },
  );

export default screen(unclearFunds, (vm) => (
  <>
    <FormSection>
      <AccountInput label={nls.selectAccount} preselected={vm.id ?? "first"} {...field(vm, "account", vm.selectAccount)} />
    </FormSection>
    {vm.account && (
      <Table
        label={nls.header}
        rows={vm.funds}
        empty={nls.noFunds}
        columns={[
          { key: "date", label: nls.date },
          { key: "description", label: nls.description },
          { key: "clearingDate", label: nls.clearingDate },
          { key: "amount", label: nls.amount },
        ]}
      />
    )}
  </>
));
