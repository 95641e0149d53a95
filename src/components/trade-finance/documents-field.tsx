/*
 * Lists every offered document as a checkbox and edits the entries of `record.document` to match.
 * Ticking adds an entry and unticking removes it, while a ticked document also gets fields for
 * originals, sets and copies, and a button for its clauses. The number fields work on a temporary
 * observable that is written back into the entry. The clauses go straight into the entry on large
 * devices, but through a copy in a dialog on others, where they are kept only on OK. Documents are
 * matched by name throughout, and clauses by id.
 */
import { Button } from "@mantine/core";
import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { device } from "@/base-models/device";
import { bidi, format, withLabel } from "@/base-models/formatters";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { field } from "@/framework/elements/api/fields/field";
import { asWithdrawn } from "@/framework/elements/api/fields/kept";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type OfferedDocument, originalsOf, type TradeClause, type TradeDocument } from "@/records/trade-finance";
import { nls } from "@/resources/nls/document-details";
import { nls as generic } from "@/resources/nls/generic";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { ChoiceTable } from "./choice-table";
import styles from "./documents-field.module.css";
import { swift } from "./swift";

const { labels } = nls;
const { documentDetails } = errors;

/** The maximum number of copies of a document. */
const mostCopies = 99;

/** The maximum number of originals and of sets, as each has only one digit. */
const most = 9;

interface Props {
  /** The documents that the product offers. */
  offered: readonly OfferedDocument[];
  /** The observable record whose `document` lists those that are required. */
  record: { document: TradeDocument[] };
  /** The documents of the existing contract, if that is amended. */
  agreed?: readonly TradeDocument[];
}

/** True if neither originals nor copies of the document are required. */
const isBare = (document: TradeDocument) => !originalsOf(document)[0] && !document.copies;

/**
 * Selects the documents that have to be presented, each with its originals, copies and clauses. Documents that the product no longer offers
 * stay as long as they are selected.
 */
export const DocumentsField = observer(({ offered, record, agreed = [] }: Props) => (
  <ul className={styles.documents} aria-label={labels.documentsRequired}>
    {[...offered, ...record.document.filter(({ name }) => !offered.some((document) => document.name === name))].map((document) => {
      // For a withdrawn document, this is the record's own entry, so the clauses offered below are
      // just those that it already contains.
      const { id, name, docType } = document;
      const required = record.document.find((one) => one.name === name);
      return (
        <li key={id}>
          <CheckboxField
            label={offered.includes(document) ? name : asWithdrawn(name)}
            value={!!required}
            onChange={(isRequired) => {
              // The document's own entry is taken out first, so that ticking can't add a second
              // one of the same name.
              const others = record.document.filter((one) => one.name !== name);
              // Gives the position in the product's list, from 1. With A, B and C offered, B gets
              // 2. For a withdrawn document `findIndex` returns -1, so the sum is 0 and becomes
              // `Infinity`, which puts it last.
              const place = ({ name }: TradeDocument) => offered.findIndex((document) => document.name === name) + 1 || Infinity;
              // A new entry begins with no originals or copies, which the copies field rejects
              // unless `mayBeBare` is set, so the user has to enter a number. Two withdrawn
              // documents give `Infinity - Infinity`, which is `NaN`; `sort` treats that as equal,
              // and they keep their order.
              record.document = isRequired
                ? [...others, { id, name, docType, originals: "0/0", copies: 0 }].sort((one, other) => place(one) - place(other))
                : others;
            }}
          />
          {required && (
            <Required
              document={required}
              offered={document.clause ?? []}
              mayBeBare={agreed.some((one) => one.name === name && isBare(one))}
            />
          )}
        </li>
      );
    })}
  </ul>
));

interface RequiredProps {
  document: TradeDocument;
  offered: readonly TradeClause[];
  /**
   * True if the existing contract already contains this document without originals and copies. An
   * amendment then accepts it as it is, instead of demanding a number.
   */
  mayBeBare: boolean;
}

const Required = observer(({ document, offered, mayBeBare }: RequiredProps) => {
  const [choosing, setChoosing] = useState(false);
  // A number field can be empty, but the entry holds originals and sets as one text such as "2/3".
  // The numbers are therefore kept apart, with null for an empty field. They are read once, when
  // the document is ticked or first shown; ticking it again starts from the new entry.
  const [counts] = useState(() => {
    const [originals, sets] = originalsOf(document);
    return observable({ originals: originals as number | null, sets: sets as number | null, copies: document.copies as number | null });
  });
  // Writes all three numbers back at once, as originals and sets share one text: 2 and 3 become
  // "2/3", and an empty field counts as 0. The entry is changed in place, so its clauses stay. The
  // rule for copies reads the entry rather than `counts`, so it depends on this running after each
  // change.
  const keep = () => Object.assign(document, { originals: `${counts.originals ?? 0}/${counts.sets ?? 0}`, copies: counts.copies ?? 0 });
  const chosen = document.clause?.length;
  return (
    <>
      {/* biome-ignore lint/a11y/useSemanticElements: the checkbox above is its legend */}
      <div role="group" aria-label={document.name} className={styles.counts}>
        <NumberField
          label={labels.original}
          required
          min={0}
          max={most}
          rule={(originals) => originals! > (counts.sets ?? most) && documentDetails.invalidInput}
          {...field(counts, "originals", keep)}
        />
        <NumberField label={labels.forwardSlash} required min={0} max={most} {...field(counts, "sets", keep)} />
        <NumberField
          label={labels.copies}
          required
          min={0}
          max={mostCopies}
          rule={() => !mayBeBare && isBare(document) && documentDetails.invalidInput}
          {...field(counts, "copies", keep)}
        />
        <Button variant="default" size="md" aria-expanded={device.large ? choosing : undefined} onClick={() => setChoosing(!choosing)}>
          {chosen ? bidi`${labels.clauses} (${chosen})` : labels.selectClause}
        </Button>
      </div>
      {choosing &&
        (device.large ? (
          <PageSection heading={format(labels.documentClauses, { docName: document.name })}>
            <Clauses record={document} offered={offered} />
          </PageSection>
        ) : (
          <ClauseWindow document={document} offered={offered} onClose={() => setChoosing(false)} />
        ))}
    </>
  );
});

/**
 * The record is either the document itself or the dialog's temporary copy, so nothing here may
 * rely on the document's other members.
 */
interface ClausesProps {
  /** The observable record whose `clause` contains the selected clauses. */
  record: Pick<TradeDocument, "clause">;
  offered: readonly TradeClause[];
}

/** Selects the clauses that a document has to contain. Their texts can be edited. */
const Clauses = observer(({ record, offered }: ClausesProps) => {
  const chosen = record.clause ?? [];
  // A selected clause replaces the offered one with the same id, so the table shows the text as
  // the user has edited it.
  const all = offered.map((clause) => chosen.find(({ id }) => id === clause.id) ?? clause);
  return (
    <>
      <ChoiceTable<TradeClause>
        label={labels.clauses}
        options={all}
        keyOf={({ id }) => id}
        columns={[
          { label: labels.clause, key: "name" },
          { label: labels.clauseDesc, key: "description" },
        ]}
        value={() => record.clause}
        onChange={(clauses) => {
          // New objects are stored, so that editing a description doesn't change the clause that
          // the product offers. An empty selection becomes undefined, not an empty list.
          record.clause = clauses.length ? clauses.map(({ id, name, description }) => ({ id, name, description })) : undefined;
        }}
      />
      {chosen.map((clause) => (
        <TextArea
          key={clause.id}
          label={withLabel(labels.clauseDesc, clause.name)}
          required={documentDetails.invalidClauseDesc}
          invalid={documentDetails.invalidClauseDesc}
          validator={swift.linesZ}
          maxLength={500}
          rows={2}
          {...field(clause, "description")}
        />
      ))}
    </>
  );
});

interface WindowProps {
  document: TradeDocument;
  offered: readonly TradeClause[];
  onClose: () => void;
}

/** Opens the clauses in a dialog if there is no room for them below the document. */
const ClauseWindow = observer(({ document, offered, onClose }: WindowProps) => {
  // A copy made when the dialog opens. Cancelling just drops it, and the document keeps its former
  // clauses.
  const [given] = useState(() => observable({ clause: toJS(document.clause) }));
  const keep = () => {
    // Converted back to plain objects, so that the document shares nothing with the dialog's copy.
    document.clause = toJS(given.clause);
    onClose();
  };
  return (
    <Modal title={format(labels.documentClauses, { docName: document.name })} size="lg" onClose={onClose}>
      <FormPage sendsNothing submit={generic.common.ok} onSubmit={keep} onCancel={onClose}>
        <Clauses record={given} offered={offered} />
      </FormPage>
    </Modal>
  );
});
