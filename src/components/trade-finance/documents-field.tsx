import { Button } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/framework/base-models/formatters";
import { Modal } from "@/framework/elements/api/display/modal";
import { CheckField } from "@/framework/elements/api/fields/check-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type OfferedDocument, originalsOf, type TradeClause, type TradeDocument } from "@/records/trade-finance";
import { nls } from "@/resources/nls/document-details";
import { nls as generic } from "@/resources/nls/generic";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import styles from "./documents-field.module.css";
import { swift } from "./swift";

const { labels } = nls;
const { documentDetails } = errors;

/** How many there may be of a document. */
const most = 99;

interface Props {
  /** What the product knows. */
  offered: readonly OfferedDocument[];
  /** The observable record whose `document` lists those that are required. */
  record: { document: TradeDocument[] };
}

/** The documents that have to be presented: each with its originals, copies and clauses. */
export const DocumentsField = observer(({ offered, record }: Props) => (
  <ul className={styles.documents} aria-label={labels.documentsRequired}>
    {offered.map((document) => {
      const { id, name, docType } = document;
      const required = record.document.find((one) => one.name === name);
      return (
        <li key={id}>
          <CheckField
            label={name}
            value={!!required}
            onChange={(isRequired) => {
              const others = record.document.filter((one) => one.name !== name);
              record.document = isRequired ? [...others, { id, name, docType, originals: "1/1", copies: 0 }] : others;
            }}
          />
          {required && <Required document={required} offered={document.clause ?? []} />}
        </li>
      );
    })}
  </ul>
));

const Required = observer(({ document, offered }: { document: TradeDocument; offered: readonly TradeClause[] }) => {
  const [choosing, setChoosing] = useState(false);
  const [counts] = useState(() => {
    const [originals, sets] = originalsOf(document);
    return observable({ originals: originals as number | null, sets: sets as number | null, copies: document.copies as number | null });
  });
  const keep = () => Object.assign(document, { originals: `${counts.originals ?? 0}/${counts.sets ?? 0}`, copies: counts.copies ?? 0 });
  const chosen = document.clause?.length;
  return (
    // biome-ignore lint/a11y/useSemanticElements: the box above is its legend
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
      <NumberField label={labels.copies} required min={0} max={most} {...field(counts, "copies", keep)} />
      <Button variant="default" size="md" onClick={() => setChoosing(true)}>
        {chosen ? `${labels.clauses} (${chosen})` : labels.selectClause}
      </Button>
      {choosing && <ClauseWindow document={document} offered={offered} onClose={() => setChoosing(false)} />}
    </div>
  );
});

interface ClauseProps {
  document: TradeDocument;
  offered: readonly TradeClause[];
  onClose: () => void;
}

/** What a document has to say. Clauses that were chosen before come ticked, with their own words, also those that the product has dropped. */
const ClauseWindow = observer(({ document, offered, onClose }: ClauseProps) => {
  const [clauses] = useState(() => {
    const { clause: chosen = [] } = document;
    const others = offered.filter(({ id }) => !chosen.some((clause) => clause.id === id));
    const all = [...chosen.map((clause) => ({ ...clause, selected: true })), ...others.map((clause) => ({ ...clause, selected: false }))];
    return observable(all.sort((a, b) => a.id.localeCompare(b.id)));
  });
  const keep = () => {
    const selected = clauses.filter((clause) => clause.selected).map(({ id, name, description }) => ({ id, name, description }));
    document.clause = selected.length ? selected : undefined;
    onClose();
  };
  return (
    <Modal title={format(labels.documentClauses, { docName: document.name })} size="lg" onClose={onClose}>
      <FormPage submit={generic.common.ok} onSubmit={keep} onCancel={onClose}>
        {clauses.map((clause) => (
          <div key={clause.id} className={styles.clause}>
            <CheckField label={clause.name} {...field(clause, "selected")} />
            {clause.selected ? (
              <TextArea
                label={labels.clauseDesc}
                required={documentDetails.invalidClauseDesc}
                invalid={documentDetails.invalidClauseDesc}
                validator={swift.linesZ}
                maxLength={500}
                rows={2}
                {...field(clause, "description")}
              />
            ) : (
              <p>{clause.description}</p>
            )}
          </div>
        ))}
      </FormPage>
    </Modal>
  );
});
