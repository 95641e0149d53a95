/*
 * Offers accounts in a searchable table, in two forms. SelectOne has a button in each row and
 * reports the account at once. SelectSeveral is a form: the user ticks rows, types priorities and
 * may choose the method, and only submitting it turns the ticked rows into links.
 */
import { TextInput } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TickedField } from "@/framework/elements/api/fields/ticked-field";
import { normalizeInput } from "@/framework/elements/api/fields/typed-plainly";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { CashMethod, LiquidityAccount } from "@/records/liquidity";
import { type AccountRow, fewColumns, rowOf } from "../account-rows";
import type { NewLink } from "../structure-tree";
import { nls as details } from "../view-structure-details.texts";
import { nls } from "./select-structure-account.texts";
import { nls as choosing } from "./structure-account-mapping.texts";

const { labels } = nls;
/**
 * Shared by both tables. The fields are members of AccountRow, and "as const" keeps them as
 * literal names instead of widening them to string.
 */
const searchedMembers = { searchFields: ["party", "number", "branch"] as const, searchBy: labels.searchBy };

/**
 * The deed is also the key of the button's text, so a new deed needs a label of the same name.
 */
interface OneProps {
  /** The label of the buttons: "Add" or "Replace". */
  deed: "add" | "replace";
  accounts: readonly LiquidityAccount[];
  onChoose: (account: LiquidityAccount) => void;
}

/** Lets the user choose one of the available accounts. */
export function SelectOne({ deed, accounts, onChoose }: OneProps) {
  return (
    <SearchBox rows={accounts.map(rowOf)} {...searchedMembers}>
      {(found) => (
        <Table
          label={choosing.labels.tableheader}
          rows={found}
          columns={fewColumns}
          actions={({ account }) => [{ label: labels[deed], onClick: () => onChoose(account) }]}
        />
      )}
    </SearchBox>
  );
}

interface SeveralProps {
  accounts: readonly LiquidityAccount[];
  /** The account that is selected initially. */
  picked?: LiquidityAccount;
  /** How the accounts are linked. Null if the user has to choose. */
  method: CashMethod | null;
  /** True if the user can choose between pool and sweep. */
  choice: boolean;
  /**
   * Gets one link for each ticked row, in the order of the ticked list.
   */
  onLink: (links: NewLink[], method: CashMethod) => void;
  onCancel: () => void;
}

/** Lets the user select accounts to link below another one, with a priority for each link. */
export const SelectSeveral = observer(({ accounts, picked, choice, onLink, onCancel, ...props }: SeveralProps) => {
  // Made once, so that the rows stay the same objects that the ticked list holds. Accounts that
  // change while the form is open don't reach it.
  const [rows] = useState(() => accounts.map(rowOf));
  // Compares objects, not numbers: the picked account must be one of those in accounts, since a
  // copy of it would tick nothing. Without a picked account the list starts empty.
  const [ticked, setTicked] = useState<AccountRow[]>(() => rows.filter(({ account }) => account === picked));
  // The method is only a starting value that the user may change. Priorities are kept by account
  // number, apart from the ticks, so unticking a row doesn't lose what was typed; submitting takes
  // only those of ticked rows.
  const [entered] = useState(() => observable({ method: props.method, priorities: {} as Record<string, string> }));
  // Goes in after the first two columns, which gives party, number, priority, origin, branch and
  // available.
  const priority = {
    key: "priority",
    label: choosing.labels.priority,
    // A component of its own, so that it reads the record itself and typing redraws the input
    // rather than the whole table.
    value: ({ number }: AccountRow) => <Priority record={entered.priorities} of={number.value} />,
  };
  // A row without a typed priority gives a link whose priority is undefined. The method is passed
  // on without a check, so it must come in as a prop whenever choice is false; otherwise the
  // required field supplies it.
  return (
    <FormPage
      sendsNothing
      submit={labels.link}
      onCancel={onCancel}
      onSubmit={() =>
        onLink(
          ticked.map(({ account, number }) => ({ account, priority: entered.priorities[number.value] })),
          entered.method!,
        )
      }
    >
      {choice && (
        <FormSection>
          <SelectField
            label={labels.cashCCMethod}
            required
            placeholder={labels.pleaseSelect}
            options={optionsOf(details.structureType, ["Sweep", "Pool"])}
            {...field(entered, "method")}
          />
        </FormSection>
      )}
      <PageSection>
        <TickedField label={choosing.labels.accountNumber} required value={ticked} onChange={setTicked}>
          {(change) => (
            <SearchBox rows={rows} {...searchedMembers}>
              {(found) => (
                <Table
                  label={choosing.labels.tableheader}
                  rows={found}
                  columns={[...fewColumns.slice(0, 2), priority, ...fewColumns.slice(2)]}
                  selected={ticked}
                  onSelect={change}
                />
              )}
            </SearchBox>
          )}
        </TickedField>
      </PageSection>
    </FormPage>
  );
});

/**
 * An account without an entry shows an empty string, which keeps the input controlled from the
 * start.
 */
const Priority = observer(({ record, of }: { record: Record<string, string>; of: string }) => (
  <TextInput
    aria-label={choosing.labels.priorityAria}
    w="5rem"
    inputMode="numeric"
    maxLength={2}
    onInputCapture={normalizeInput}
    value={record[of] ?? ""}
    onChange={(event) => {
      // Drops whatever isn't a digit, so "1a" becomes "1" and "-5" becomes "5". Clearing the input
      // stores an empty string and doesn't remove the entry.
      record[of] = event.currentTarget.value.replace(/\D/g, "");
    }}
  />
));
