/*
 * Turns the set-up of someone's access into what a page shows: a heading, summary rows and a table
 * of transactions. Two things shape the texts: whether the subject has a user ID, and the module,
 * whose word for its attributes is put into the labels. The functions work on any set-up they are
 * given, so a stored state and a requested one can be shown alike.
 */
import { format } from "@/base-models/formatters";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { Row } from "@/framework/elements/api/display/rows";
import { TaskMapping } from "@/framework/elements/api/fields/task-mapping";
import type { AccessModule } from "./access";
import { nls } from "./resource-access.texts";
import { aboutSubject, type MappedAttribute, type SetUp } from "./set-up";

const { fieldname: labels, headings } = nls;

export const headingOf = ({ userId }: { userId?: string }): string => (userId ? headings.user : headings.party);

/** Puts the name for a module's attributes into a text, e.g. "Program". */
export const named = (text: string, module: AccessModule): string => format(text, { attributeName: nls.attributes[module].name });

/**
 * With `as const`, each key keeps its literal type instead of becoming a plain string.
 */
export const columnsOf = (module: AccessModule) => [
  { key: "attributeId" as const, label: named(nls.columns.id, module) },
  { key: "attributeName" as const, label: named(nls.columns.name, module) },
  { key: "status" as const, label: nls.columns.status, options: optionsOf(nls.statuses) },
];

/**
 * The last row depends on the subject: a user has a yes or no for following the party, while a
 * party has the mapping type for attributes that are added later.
 */
export const accessRows = (setUp: SetUp): Row[] => {
  const { subject, future, partyLevel } = setUp;
  return [
    ...aboutSubject(setUp),
    subject.userId
      ? { label: labels.applyPartyLevel, value: yesOrNo(partyLevel) }
      : { label: named(labels.future, subject.module), value: future, options: optionsOf(nls.mappingTypes) },
  ];
};

interface Props {
  setUp: SetUp;
  /**
   * Controls only the offer to map everything, which also needs at least one chosen attribute.
   */
  editable?: boolean;
  /**
   * Replaces the heading of the section, but not the label of the table in it.
   */
  heading?: string;
}

/** The transactions that are allowed for each of the chosen attributes. */
export const TransactionMapping = ({ setUp: { subject, chosen }, editable, heading = headings.transactions }: Props) => {
  const { none, mapAll } = nls.attributes[subject.module];
  return (
    <PageSection heading={heading}>
      <TaskMapping<MappedAttribute>
        label={headings.transactions}
        rows={chosen}
        columns={columnsOf(subject.module)}
        empty={none}
        tasks={({ tasks }) => tasks}
        ticks={({ ticks }) => ticks}
        mapAll={editable && chosen.length ? mapAll : undefined}
        mapRow={labels.mapAllTransaction}
      />
    </PageSection>
  );
};
