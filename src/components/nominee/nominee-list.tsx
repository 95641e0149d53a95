/*
 * Builds the screen that lists accounts of one kind and offers what can be done about the nominee
 * of each. The caller supplies the read function and the codes; closed accounts are dropped before
 * the table sees them. The holding pattern and whether a nominee is registered decide the action,
 * which opens another screen or the dialog about joint accounts. Corporate users get a message
 * instead of the list.
 */
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import type { Action } from "@/framework/elements/api/display/action";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls } from "./nominee-list.texts";

interface Kind {
  read: () => Promise<readonly ListedAccount[]>;
  type: "CSA" | "TRD";
  /**
   * If present, it takes the place of `type` in choosing the table's label, and both are handed on
   * to the nominee screens.
   */
  module?: "RD";
}

export interface ListedAccount extends Account {
  /**
   * A missing value counts as not registered, both in the status column and in the choice of
   * action.
   */
  nomineeRegistered?: boolean;
}

/** Creates the list of accounts of one type, with an action for the nominee of each. */
export const nomineeList = ({ read, type, module }: Kind) =>
  screen(
    ({ dashboard }: ComponentParams) =>
      viewModel({
        accounts: reading(async () => (await read()).filter(({ status }) => status !== "CLOSED")),
        /** True while the customer reads why the nominee of a joint account isn't registered here. */
        explaining: false,
        // Corporate users see only a message, so their accounts aren't requested.
        opened() {
          if (configuration.userSegment !== "CORP") this.accounts.read();
        },
        /**
         * Returns the action for an account's nominee. The holder of a single account can change the nominee here, while joint holders have
         * to go to a branch.
         */
        actionOf({ id, holdingPattern, nomineeRegistered }: ListedAccount): Action | false {
          // Returns a handler rather than opening the screen at once, as the actions are made
          // while the table is drawn. For `add-edit-nominee`, `iseditable` as `false` means that a
          // new nominee is added.
          const open = (name: "add-edit-nominee" | "read-nominee", iseditable: boolean) => () =>
            dashboard.loadComponent(name, {
              selectedAccountId: id,
              selectedAccountType: type,
              selectedAccountModule: module,
              iseditable,
            });
          const { actions, titles } = nls;
          if (holdingPattern === "SINGLE")
            return nomineeRegistered
              ? { label: actions.edit, title: titles.edit, onClick: open("read-nominee", true) }
              : { label: actions.add, title: titles.add, onClick: open("add-edit-nominee", false) };
          // Only joint accounts get past this line; an account with another pattern, or none, has
          // no action.
          if (holdingPattern !== "JOINT") return false;
          // Joint holders can look at a registered nominee but not change it, hence `false` here
          // where a single holder gets `true`.
          if (nomineeRegistered) return { label: actions.view, title: titles.view, onClick: open("read-nominee", false) };
          return {
            label: actions.more,
            title: titles.more,
            // An arrow function keeps `this` as the view model, provided that `actionOf` is itself
            // called on it, as the table's `actions` does.
            onClick: () => {
              this.explaining = true;
            },
          };
        },
      }),
    (vm) =>
      configuration.userSegment === "CORP" ? (
        <EmptyState title={nls.unAuthorized} />
      ) : (
        <>
          <Table
            label={nls.tables[module ?? type]}
            rows={vm.accounts}
            columns={[
              { key: "id", label: nls.accountNumber },
              { key: "partyName", label: nls.holder },
              { key: "holdingPattern", label: nls.holdingPattern, options: optionsOf(nls.holdingPatterns) },
              { key: "nominee", label: nls.nominee, value: ({ nomineeRegistered }) => nls.statuses[`${!!nomineeRegistered}`] },
            ]}
            actions={(account) => [vm.actionOf(account)]}
          />
          {vm.explaining && (
            <InfoDialog
              title={nls.joint.title}
              close={nls.joint.close}
              onClose={() => {
                vm.explaining = false;
              }}
            >
              <p>{nls.joint.single}</p>
              <p>{nls.joint.form}</p>
            </InfoDialog>
          )}
        </>
      ),
    { heading: nls.header },
  );
