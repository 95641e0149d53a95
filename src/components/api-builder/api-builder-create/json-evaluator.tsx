/*
 * Tries the service's paths on a JSON example. The text area edits `service.fileContent`, which
 * `ServiceFile` fills from a file, and the Evaluate button passes the service to `evaluated` and
 * keeps the rows in local state. They are a snapshot: later changes to the text or the paths show
 * only after the button is pressed again.
 */
import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "../api-builder.texts";
import type { ApiService } from "../model";
import { paths, valuesAt } from "./paths";

const { service: labels } = nls;

/**
 * Gives a row for each path that's filled in, and no rows if none is. With amounts 12.5 and 7 in a
 * `payments` array, `$.payments[*].amount` gives `12.5, 7`. A path that finds no values joins to
 * an empty string, which is replaced with the `nothingThere` text.
 */
function evaluated(service: ApiService): Row[] {
  try {
    const document: unknown = JSON.parse(service.fileContent);
    return paths
      .filter(([name]) => service[name])
      .map(([name, label]) => ({
        label,
        value:
          valuesAt(document, service[name])
            .map((value) => JSON.stringify(value))
            .join(", ") || labels.nothingThere,
      }));
  } catch {
    // `JSON.parse` throws on malformed and on empty text; a single row then says so.
    return [{ label: labels.result, value: labels.noJson }];
  }
}

/** Tests the paths with an example before the bank relies on them. */
export const JsonEvaluator = observer(({ service }: { service: ApiService }) => {
  const [result, setResult] = useState<Row[]>([]);
  const clear = () => {
    Object.assign(service, { fileName: "", fileContent: "" });
    setResult([]);
  };
  return (
    <FormSection heading={labels.evaluator}>
      <TextArea label="JSON" {...field(service, "fileContent")} />
      <Group>
        <Button variant="default" onClick={() => setResult(evaluated(service))}>
          {labels.evaluate}
        </Button>
        <Button variant="subtle" onClick={clear}>
          {labels.clear}
        </Button>
      </Group>
      {result.length > 0 && (
        <section aria-label={labels.result} aria-live="polite">
          <Rows rows={result} />
        </section>
      )}
    </FormSection>
  );
});
