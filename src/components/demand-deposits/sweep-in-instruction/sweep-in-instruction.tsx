/*
 * Lays out the page on which a customer picks a beneficiary account and a type of provider, sees
 * the linked accounts and adds or removes links. All state lives in the view model: a change of
 * account or type calls `show`, which empties the selection and reads the providers again. The
 * single form button first opens the table of accounts that can be linked, then passes the ticked
 * ones to the review. Deletions take another path, straight from an action in the table of links.
 */
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { Column } from "@/framework/elements/api/display/columns";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Screen, screen } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls } from "../sweep-in-instruction.texts";
import { manageAnother } from "./manage-another";
import { kinds, type SweepInRules } from "./model";
import { sweepInInstruction } from "./view-model";

const { labels } = nls;

/**
 * `as const` keeps the values as the literals "casa" and "td", which are the keys of `kinds` in
 * the model and so suit `accountType`.
 */
const types = [
  { value: "casa", label: labels.casa },
  { value: "td", label: labels.td },
] as const;

/**
 * Creates the screen that links other accounts to a current or savings account, to provide money when it runs short. It also removes such
 * links.
 */
export const sweepInScreen = (rules: SweepInRules): Screen =>
  screen(
    sweepInInstruction(rules),
    (vm, dashboard) => {
      // Only the labels and columns depend on this. Both types share the same tables and the same
      // path through the view model.
      const deposits = vm.accountType === "td";
      // For such a user there is neither a button to add links nor the text that invites to do so.
      const { viewsOnly } = dashboard;
      // Both tables use these columns, so linked and open accounts can be compared. Deposits get
      // another label for their number and a fourth column with the maturity date.
      const columns: Column<Account>[] = [
        { key: "id", label: deposits ? labels.DepositNo : labels.accountNo },
        { key: "partyName", label: labels.partyName },
        { key: "availableBalance", label: labels.balance },
        ...(deposits ? [{ key: "maturityDate", label: labels.maturityDate } as const] : []),
      ];
      // The button has two roles, which `vm.adding` switches. At first it reads Add and calls
      // `vm.add`, which waits for the providers and sets `adding` if any are open. Then it reads
      // Review and calls `vm.saveInstructions`. Neither step sends links, hence `sendsNothing`:
      // the review does so through the `send` function that it is given. Label and handler must
      // test the same flag, or the button would do something other than it says.
      return (
        <FormPage
          sendsNothing
          submit={viewsOnly ? null : vm.adding ? labels.review : labels.add}
          onSubmit={vm.adding ? vm.saveInstructions : vm.add}
        >
          <FormSection>
            <AccountInput taskCode={vm.taskCode} required preselected={vm.id} {...field(vm, "selectedAccount", vm.show)} />
            <RadioField label={labels.providerAccount} options={types} {...field(vm, "accountType", vm.show)} />
          </FormSection>
          {vm.selectedAccount && (
            <Loaded reading={vm.providers}>
              {({ linked, open }) => (
                <>
                  <PageSection heading={labels.linkedAccount}>
                    <Table
                      label={labels.linkedAccount}
                      rows={linked}
                      columns={columns}
                      empty={viewsOnly ? undefined : kinds[vm.accountType].unlinked} // this text asks the user to add some
                      actions={(link) => [
                        {
                          label: labels.delink,
                          title: labels.delinkMessage,
                          question: labels.deleteConfirmationMessage,
                          // Runs once the question is answered with yes. `deleteAccount` relies on
                          // finding an instruction for the account, which holds because `linked`
                          // contains only accounts with one and comes from the same reading.
                          onClick: () => vm.deleteAccount(link),
                          transactionName: `${labels.delink} ${nls.title}`,
                          confirmation: {
                            confirmScreenDetails: [
                              { label: labels.sourceAcct, value: vm.selectedAccount!.id },
                              { label: labels.providerAcct, value: link.id },
                            ],
                            actions: [manageAnother],
                            again: { id: vm.selectedAccount!.id },
                          },
                        },
                      ]}
                    />
                  </PageSection>
                  {vm.adding && (
                    <PageSection heading={labels.providerAccount}>
                      <Table
                        label={labels.providerAccount}
                        rows={open}
                        columns={columns}
                        selected={vm.chosen}
                        onSelect={(accounts) => {
                          // Stores numbers instead of accounts. `vm.chosen` finds the accounts
                          // among the open ones, so a selection can be restored before the
                          // providers have been read, as when a maker edits a request that was
                          // sent back.
                          vm.ticked = accounts.map(({ id }) => id.value);
                        }}
                      />
                    </PageSection>
                  )}
                </>
              )}
            </Loaded>
          )}
        </FormPage>
      );
    },
    { heading: nls.title },
  );
