/*
 * Shows one property of the list in full and switches between a read-only view and a form. The row
 * is first completed by a read through the service, and that result is the base for the display,
 * the form and the conflict check. The view depends on `edited`: null shows the values, a record
 * shows the form. A change is sent through the view model, which keeps the text of the outcome for
 * the dialog outside this component.
 */
import { Button, Group } from "@mantine/core";
import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { withLabel } from "@/base-models/formatters";
import { checkConflict } from "@/base-models/service/changes";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { yesNoOptions } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { listed, type Property } from "./model";
import { nls } from "./properties.texts";
import type { EditorRules, PropertyEditor } from "./property-editor";
import { PropertyFields } from "./property-field";

interface Props {
  rules: EditorRules;
  vm: PropertyEditor;
  row: Property;
}

/** The current state of a property, which can be changed or deleted. */
export const PropertyDetails = observer(({ rules, vm, row }: Props) => {
  const { service, fields, deleteQuestion = nls.deleteQuestion, detailsHeading, updateLabel = nls.updateLabel } = rules;
  // In a list with several categories, the row decides, because `vm.category` is only the one that
  // the screen was opened with.
  const category = rules.categoryOf?.(row) ?? vm.category;
  // The fetched values are spread last, so they win over those of the row, while values that only
  // the row has are kept. If the answer has no rows, spreading undefined adds nothing and the row
  // stands alone.
  const [current] = useState(() => reading(async () => ({ ...row, ...listed(await service.one(category, row)).rows[0] }) as Property));
  const [edited, setEdited] = useState<Property | null>(null);
  const [tracker] = useState(() => new ValidationTracker());
  // An effect may only return a cleanup function, so `void` drops the promise.
  useEffect(() => void current.read(), [current]);

  return (
    <Loaded reading={current}>
      {(property) => {
        // The form works on a copy. Cancelling can then just drop it, and `property` stays as it
        // was read, which the conflict check needs.
        const begin = () => setEdited(observable({ ...property }));
        if (!edited)
          return (
            <>
              {detailsHeading && <h3>{detailsHeading}</h3>}
              <Rows
                rows={fields
                  .filter(({ onlyNew }) => !onlyNew)
                  .map(({ name, label, kind }) => ({
                    label,
                    value: kind === "secret" && property[name] ? "••••••••" : property[name],
                    options: kind === "flag" ? yesNoOptions : undefined,
                  }))}
              />
              {property.editable !== "N" && (
                <Group mt="md">
                  <Button onClick={begin}>{nls.editLabel}</Button>
                  {!rules.fixedList && (
                    <ConfirmAction
                      label={nls.deleteLabel}
                      heading={withLabel(nls.deleteLabel, property[rules.columns[0]!.key])}
                      final
                      question={deleteQuestion}
                      yes={nls.confirm}
                      no={nls.cancelLabel}
                      onClick={() => vm.remove(category, property)}
                    />
                  )}
                </Group>
              )}
            </>
          );
        const save = async () => {
          if (!(await tracker.check())) return;
          // When this callback runs, the entries are dropped and the property is read again, so
          // the user continues from its current state.
          await checkConflict({ record: property, read: current.refetch }, toJS(edited), () => {
            setEdited(null);
            return current.read();
          });
          // If the request is rejected, the lines below don't run, so the form stays open with
          // what was entered.
          await vm.conclude(service.save(category, toJS(edited), false));
          // Shows the saved values without another read. The list itself is loaded again only when
          // the user closes the result.
          current.value = toJS(edited);
          setEdited(null);
        };
        // "Reset" makes a new copy. If a value was A in the list and has since been saved as B, it
        // returns to A while the list is still the old one, but to B with `resetsToPresent`.
        return (
          <>
            <ValidationGroup tracker={tracker}>
              <FormSection heading={detailsHeading}>
                <PropertyFields fields={fields} property={edited} category={category} />
              </FormSection>
            </ValidationGroup>
            <Group mt="md">
              <CallButton onClick={save} {...clickGuard}>
                {updateLabel}
              </CallButton>
              <Button variant="default" onClick={() => setEdited(observable({ ...property, ...(!rules.resetsToPresent && row) }))}>
                {nls.resetLabel}
              </Button>
              <Button variant="subtle" onClick={() => setEdited(null)}>
                {nls.cancelLabel}
              </Button>
            </Group>
          </>
        );
      }}
    </Loaded>
  );
});
