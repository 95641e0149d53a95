import type { ReactNode } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import type { DashboardContext } from "@/framework/dashboard-context";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { field } from "../fields/field";
import { FormSection } from "../forms/form-section";
import { AccountInput, type AccountInputProps } from "./account-input";

interface Inquiry<Item extends Account, Answer>
  extends Pick<AccountInputProps<Item>, "label" | "customURL" | "parser" | "empty" | "taskCode"> {
  heading: string;
  /** Asks the bank about the chosen account. */
  read: (account: Item) => Promise<Answer>;
}

export interface AccountParams {
  /** The account that the screen is opened for. */
  id?: Identifier;
}

interface Asked<Item extends Account, Answer, Params> {
  params: Params;
  account: Item;
  answer: Reading<Answer, [Item]>;
  /** Reads the data again. */
  refresh: () => void;
}

/**
 * Creates a screen that shows data about one account. It starts with the account for which it was opened, or else with the first one that
 * has data. The customer can choose another.
 */
export const accountInquiry = <Item extends Account, Answer, Params extends AccountParams = AccountParams>(
  { heading, read, ...input }: Inquiry<Item, Answer>,
  template: (asked: Asked<Item, Answer, Params>, dashboard: DashboardContext) => ReactNode,
): Screen<Params> =>
  screen(
    ({ dashboard, params }: ComponentParams<Params>) =>
      viewModel({
        params,
        preselected: params.id ?? ("first" as const),
        account: null as Item | null,
        answer: reading(read),

        opened() {
          dashboard.headerName = heading;
          this.refresh();
        },
        refresh() {
          if (this.account) this.answer.read(this.account);
        },
        accountChanged() {
          this.answer.clear(); // hides the previous account's data until the new data is there
          this.refresh();
        },
      }),
    (vm, dashboard) => (
      <>
        <FormSection>
          <AccountInput
            required
            preselected={vm.preselected}
            nothing={Array.isArray(vm.answer.value) && !vm.answer.value.length}
            {...input}
            {...field(vm, "account", vm.accountChanged)}
          />
        </FormSection>
        {vm.account && template({ params: vm.params, account: vm.account as Item, answer: vm.answer, refresh: vm.refresh }, dashboard)}
      </>
    ),
  );
