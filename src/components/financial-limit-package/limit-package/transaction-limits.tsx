/*
 * Shows the transactions of a package in the form, in two ways. TransactionLimits edits a new or
 * copied row in full, while SavedTransactions lists the stored rows in a table where just the end
 * can be changed or the row deleted. Both work directly on the row objects of the form's record
 * and leave removal to the view model. Limits and names come from the catalogue, with the stored
 * ones as a fallback for saved rows.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { addDays } from "@/base-models/dates";
import { summaryOf } from "@/components/financial-limits/limit-rows";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type LimitCatalogue, nameOfLimit } from "@/records/limit-packages";
import { isLinkageInForce } from "@/records/limits";
import { fetchTaskGroups } from "@/records/tasks";
import { nls } from "../limit-package.texts";
import { limitOf, limitText, packageOptions, targetOf } from "../packages";
import { type EnteredPackage, nameInCopy, type Row, slotNames, slotOf, slots } from "./entered";

const texts = nls.review_limit_package;

interface Props {
  vm: {
    entered: EnteredPackage;
    today: string;
    remove: (row: Row) => void;
    refuseTwice: (row: Row, chosen: "target" | "effectiveDate") => void;
  };
  /**
   * Has to be one of the objects in `vm.entered.rows`, because remove() and refuseTwice() tell
   * rows apart by identity.
   */
  row: Row;
  catalogue: LimitCatalogue;
  /** The first day on which a change can take effect. */
  firstDay: string;
}

/** A button that shows the transactions in a group. */
function GroupContent({ group, name }: { group: string; name: string }) {
  // Members is mounted only while this is true, so its reading isn't used before the dialog opens.
  // The caller gives this component the target as its key, so choosing another group starts with a
  // closed dialog.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button variant="subtle" size="compact-sm" onClick={() => setOpen(true)}>
        {texts.view_details}
      </Button>
      {open && (
        <InfoDialog title={name} onClose={() => setOpen(false)}>
          <Members of={group} />
        </InfoDialog>
      )}
    </>
  );
}

const Members = ({ of }: { of: string }) => (
  <Loaded reading={useReading(fetchTaskGroups)}>
    {(groups) => {
      // A group that isn't found and one without transactions both end up as an empty list, which
      // shows the text for missing details.
      const { taskDTOs = [] } = groups.find(({ id }) => id === of) ?? {};
      return taskDTOs.length ? taskDTOs.map((task) => <p key={task.id}>{task.name}</p>) : <p>{texts.no_view_details}</p>;
    }}
  </Loaded>
);

/** The fields for the limits of a transaction, or of a group of them. */
export const TransactionLimits = observer(({ vm, row, catalogue, firstDay }: Props) => {
  const { rows, currency } = vm.entered;
  const { isGroup, target, effectiveDate } = row;
  // Offers a limit only in the slot it belongs to and only in the package's currency. A periodic
  // limit with MONTHLY, for example, appears under MONTHLY and not under DAILY. Names are sorted
  // without regard to case.
  const limitsFor = (name: (typeof slotNames)[number]) =>
    catalogue.limits
      .filter((limit) => limit.currency === currency && slotOf(limit) === name)
      .toSorted((a, b) => a.limitName!.toLowerCase().localeCompare(b.limitName!.toLowerCase()))
      .map((limit) => ({ value: limit.limitId!, label: limitText(limit) }));
  // Limits must last at least a day, so a start on the 10th, if that is still to come, allows an
  // end from the 11th on. If the start is today, earlier or not yet entered, the end is bound by
  // firstDay instead. A target or start that repeats another row is cleared by refuseTwice() right
  // after the choice.
  return (
    <FormSection>
      <SelectField
        label={isGroup ? texts.transaction_group_name : texts.transaction_name}
        placeholder={isGroup ? texts.select_transaction_group : texts.select_task}
        required
        options={packageOptions(isGroup ? catalogue.groups : catalogue.transactions)}
        storedLabel={() => nameInCopy(row)}
        help={isGroup && target && <GroupContent key={target} group={target} name={nameOfLimit(catalogue.groups, target)} />}
        {...field(row, "target", () => vm.refuseTwice(row, "target"))}
      />
      <DateField
        label={texts.effective_date}
        required
        disabled={!target}
        min={firstDay}
        {...field(row, "effectiveDate", () => vm.refuseTwice(row, "effectiveDate"))}
      />
      <DateField
        label={texts.expiry_date}
        disabled={!target}
        min={effectiveDate > vm.today ? addDays(effectiveDate) : firstDay}
        {...field(row, "expiryDate")}
      />
      {slotNames.map((name) => {
        // limitOf() compares IDs as numbers, so "7" also finds "007". If nothing is found, the
        // field has no summary.
        const chosen = limitOf(catalogue, row.limits[name]);
        return (
          <SelectField
            key={name}
            label={slots[name].label}
            placeholder={texts.select_limit}
            help={chosen && summaryOf(chosen)}
            options={limitsFor(name)}
            {...field(row.limits, name)}
          />
        );
      })}
      {rows.length > 1 && (
        <Button variant="subtle" color="red" onClick={() => vm.remove(row)}>
          {isGroup ? texts.deleteTransactionGroup : texts.deleteTransaction}
        </Button>
      )}
    </FormSection>
  );
});

/** The transactions that are already saved. Only the end of their limits can be changed. */
export const SavedTransactions = observer(({ vm, catalogue, firstDay }: Omit<Props, "row">) => (
  <Table
    label={nls.btns.TransNLimits}
    rows={vm.entered.rows.filter(({ saved }) => saved)}
    columns={[
      { key: "target", label: texts.transaction_name, value: ({ saved }) => targetOf(catalogue, saved!) },
      { key: "effectiveDate", label: texts.effective_date },
      { key: "expiryDate", label: texts.expiry_date },
      {
        key: "status",
        label: texts.status,
        // A deletion comes first, even if the limits are still in force today. The check uses the
        // stored linkage and not the row, so typing another end doesn't change the status.
        value: ({ isRemoved, saved }) =>
          isRemoved ? texts.deleted : isLinkageInForce(saved!, vm.today) ? texts.currentlyEffective : texts.unchanged,
      },
    ]}
    actions={(row) => [
      {
        label: row.isRemoved ? texts.undo : row.isGroup ? texts.deleteTransactionGroup : texts.deleteTransaction,
        // The same call deletes and undoes, since remove() flips the mark on a saved row. While
        // it's set, the end below can't be edited but keeps its value.
        onClick: () => vm.remove(row),
      },
    ]}
    details={(row) => (
      <>
        <Rows
          rows={(row.saved!.limits ?? []).map((limit) => ({
            label: slots[slotOf(limit)].label,
            value: limitText(limitOf(catalogue, limit.limitId) ?? limit),
          }))}
        />
        <DateField
          label={texts.expiry_date}
          disabled={row.isRemoved}
          min={row.effectiveDate > vm.today ? addDays(row.effectiveDate) : firstDay}
          {...field(row, "expiryDate")}
        />
      </>
    )}
  />
));
