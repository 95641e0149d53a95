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
  /** Asks anew. */
  refresh: () => void;
}

/**
 * A screen with what the bank tells of one account. It begins with the account that it was opened for, else with the first of which there is
 * something to tell, and follows the customer's choice.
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
          this.answer.clear(); // nothing of another account is shown meanwhile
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
