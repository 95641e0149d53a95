/*
 * Edits the nominees and their shares, either typed in or taken from the bank's list. Picking a
 * listed nominee sets `picked` and raises `count`, which changes the key of `RowsField`, so it is
 * created again with a new row open after the last nominee. `create` fills that row from `picked`,
 * and only then does the effect clear the choice. While a row is being edited, `Naming` keeps
 * `naming` set, and the list offers no further selection.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { dayOf } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { totalPercentage } from "@/base-models/money";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { ListedNominee } from "@/records/nominees";
import { isInvestorName } from "../investor-name";
import { nls as shared } from "../orders/order.texts";
import { accountNumberOf, isUnnamed, type NewNominee } from "./model";
import { nomineeRows } from "./rows";
import { nomination as texts } from "./texts";
import type { OpeningViewModel } from "./view-model";

/**
 * Shares of 60 and 40 give 100, the only total that the list accepts once it has a nominee. Shares
 * that aren't entered yet are passed on as null.
 */
const sharesOf = (nominees: readonly NewNominee[]) => totalPercentage(nominees.map(({ sharePercentage }) => sharePercentage));

/**
 * Nominating nobody is allowed, as the rule on the total applies only to a list with entries. Two
 * nominees count as the same if the trimmed names match regardless of case and the days of birth
 * are equal: " Ann Lee" and "ann lee" born on one day clash, but not if born on different days.
 */
export const NominationDetails = observer(({ vm }: { vm: OpeningViewModel }) => {
  // `most` may be undefined. Then no limit is shown, and selecting from the list is compared with
  // infinity, so it stays possible.
  const { openInvestmentAccountData: record, nominee: choice, noOfNomineesAllowed: most } = vm;
  // Decides whether a row opens by itself: an empty list opens one for a new person, but for
  // existing nominees only a choice from the table does.
  const isExisting = choice.source === "EXISTING";
  // The open row now contains the chosen nominee. The choice is cleared, so that the next new row is empty.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each choice
  useEffect(choice.taken, [choice.count]);
  /** Returns the nominee that the customer has chosen, or an empty one, with the share that is left. */
  const create = (): NewNominee => {
    // Without a choice the empty object makes all the defaults apply, which gives an empty row for
    // a new person.
    const { name = "", relation = "", dateOfBirth = "" }: Partial<ListedNominee> = choice.picked ?? {};
    // The share starts with what the others leave: after 60 and 15 it is 25. If nothing is left,
    // the 0 becomes null, so the field starts empty instead of with a share that its rule rejects.
    // The tax number isn't taken from the list and has to be typed in.
    return {
      nomineeName: name,
      relation,
      dateOfBirth,
      taxId: "",
      sharePercentage: totalPercentage([100, -sharesOf(record.nominees)]) || null,
    };
  };
  return (
    <PageSection heading={texts.header}>
      <RadioField label={texts.type} options={optionsOf(texts.types)} {...field(choice, "source", choice.sourceChanged)} />
      {most !== undefined && <p>{format(isExisting ? texts.mostExisting : texts.most, { number: most })}</p>}
      {isExisting && (
        <Table
          label={texts.existing}
          rows={vm.nominees}
          columns={[
            { key: "account", label: texts.accountNumber, value: accountNumberOf },
            { key: "name", label: texts.existing },
          ]}
          actions={(nominee) => [
            !choice.naming &&
              record.nominees.length < (most ?? Number.POSITIVE_INFINITY) && { label: texts.select, onClick: () => choice.pick(nominee) },
          ]}
        />
      )}
      <RowsField
        key={`${choice.count} ${choice.source}`}
        label={texts.header}
        hideLabel
        openIndex={choice.picked || (!isExisting && !record.nominees.length) ? record.nominees.length : -1}
        asked={!!choice.picked}
        isBlank={isUnnamed}
        newRow={create}
        rowHeading={(at) => format(texts.nominee, { nominee: at + 1 })}
        add={texts.add}
        words={{ remove: texts.remove }}
        hints={{ remove: texts.removeTitle }}
        max={most}
        unique={({ nomineeName, dateOfBirth }) => `${nomineeName.trim().toLowerCase()} ${dayOf(dateOfBirth)}`}
        duplicate={texts.exists}
        rule={(nominees) => nominees.length > 0 && sharesOf(nominees) !== 100 && texts.shareTotal}
        summary={(nominee) => <Rows rows={nomineeRows(nominee, vm)} />}
        {...field(record, "nominees")}
      >
        {(nominee) => (
          <>
            <Naming choice={choice} />
            <TextField
              label={texts.name}
              required
              maxLength={100}
              help={texts.nameHint}
              rule={(name) => !isInvestorName(name) && texts.nameError}
              {...field(nominee, "nomineeName")}
            />
            <SelectField
              label={texts.relation}
              required
              placeholder={shared.select}
              options={vm.relationships}
              {...field(nominee, "relation")}
            />
            <BirthDateField label={texts.birthDate} required {...field(nominee, "dateOfBirth")} />
            <TextField label={texts.taxId} maxLength={20} {...field(nominee, "taxId")} />
            <NumberField
              label={texts.share}
              required={texts.shareError}
              invalid={texts.shareError}
              precision={2}
              rule={(share) => (share! > 100 && texts.shareAbove) || (share! <= 0 && texts.shareError)}
              {...field(nominee, "sharePercentage")}
            />
          </>
        )}
      </RowsField>
    </PageSection>
  );
});

/** Sets `naming` for as long as a nominee is being edited. */
function Naming({ choice }: { choice: OpeningViewModel["nominee"] }) {
  // `Naming` sits among the fields of the open row, so it is mounted and unmounted together with
  // them. When a row is replaced, React runs the old cleanup before the new effect, and `naming`
  // ends up true.
  useEffect(() => {
    choice.naming = true;
    return () => {
      choice.naming = false;
    };
  }, [choice]);
  // There is nothing to show, as the component exists only for its effect.
  return null;
}
