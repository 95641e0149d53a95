/*
 * Edits a SetUp record in two steps, first which attributes are accessible and then the
 * transactions of each. Both steps get the same observable record and write straight into it, so
 * choices made in one step are there in the other. Nothing is returned on submit: the owner of the
 * record passes onSave and reads the changed record itself.
 */
import { observer } from "mobx-react-lite";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import type { Progress } from "@/framework/elements/api/forms/progress";
import { nls as generic } from "@/resources/nls/generic";
import { accessPlace } from "../access";
import { columnsOf, named, TransactionMapping } from "../access-details";
import { nls } from "../resource-access.texts";
import { aboutSubject, type SetUp } from "../set-up";

/**
 * The headings and labels still contain {attributeName}, so those that name the attribute go
 * through named with the module before they are displayed.
 */
const { fieldname: labels, headings } = nls;

interface Props {
  setUp: SetUp;
  progress: Progress;
  /** True if the access already exists. The user can then only go from step to step in order. */
  isEdited: boolean;
  /**
   * Takes no values, because the caller holds the same setUp that the steps have changed.
   */
  onSave: () => unknown;
}

/**
 * These are the displayed words, not the codes. Because the pattern in emphasised has a capturing
 * group, split keeps them as parts: "Select Auto if" becomes "Select ", "Auto" and " if". Each
 * word also serves as a React key, so it should occur once in a text.
 */
const { AUTO, MANUAL } = nls.mappingTypes;

/** Emphasises the names of the two options in the text that explains them. */
const emphasised = (text: string) =>
  text.split(new RegExp(`(${AUTO}|${MANUAL})`)).map((part) => ([AUTO, MANUAL].includes(part) ? <strong key={part}>{part}</strong> : part));

/** The steps for setting up access: first the attributes, e.g. programs, then the transactions for each of them. */
export const MappingWizard = observer(({ setUp, progress, isEdited, onSave }: Props) => {
  const { module } = setUp.subject;
  const heading = named(headings.attributes, module);
  return (
    <FormWizard
      progress={progress}
      submit={generic.common.save}
      onSubmit={onSave}
      steps={[
        { id: "attribute-details", label: heading, closed: isEdited, content: () => <Attributes setUp={setUp} heading={heading} /> },
        {
          id: "transaction-details",
          label: headings.transactions,
          closed: isEdited,
          // The transactions are edited on the same setUp, whose ticks accessRecord later reads
          // for the chosen attributes.
          content: () => <TransactionMapping setUp={setUp} editable />,
        },
      ]}
    />
  );
});

/**
 * Needs its own observer, as it reads setUp.chosen while it renders itself. The record is
 * observable only at its top level, so a selection must be assigned as a new array; changing the
 * old array in place wouldn't update the table.
 */
const Attributes = observer(({ setUp, heading }: { setUp: SetUp; heading: string }) => {
  // With a userId the form offers partyLevel, otherwise future. accessRecord makes the same
  // distinction and sends just the one that belongs to the subject.
  const { module, userId } = setUp.subject;
  const { future, none, all } = nls.attributes[module];
  return (
    <>
      {setUp.kept && <PendingApproval endpoint={accessPlace(setUp.kept)} />}
      <PageSection>
        <Rows rows={aboutSubject(setUp)} />
      </PageSection>
      <FormSection heading={userId ? undefined : headings.accessType}>
        {userId ? (
          <CheckboxField label={labels.applyPartyLevel} {...field(setUp, "partyLevel")} />
        ) : (
          <RadioField
            label={named(labels.future, module)}
            options={optionsOf(nls.mappingTypes)}
            help={emphasised(future)}
            {...field(setUp, "future")}
          />
        )}
      </FormSection>
      <PageSection heading={heading}>
        <Table
          label={heading}
          rows={setUp.attributes}
          columns={columnsOf(module)}
          empty={none}
          selected={setUp.chosen}
          onSelect={(chosen) => (setUp.chosen = chosen)}
          selectAll={all}
        />
      </PageSection>
    </>
  );
});
