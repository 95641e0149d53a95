import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { hasConflict } from "@/base-models/service/changes";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import type { Progress } from "@/framework/elements/api/forms/progress";
import type { DraftStore, SavedState } from "@/records/trade-applications";
import type { TradeApplication } from "@/records/trade-finance";
import { nls as generic } from "@/resources/nls/generic";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { type Kept, type Saved, savedAs } from "./shelf";

const { labels } = common;

const texts = {
  TEMPLATE: {
    save: labels.saveTemplate,
    name: labels.templateName,
    help: labels.templateDetails,
    invalidName: errors.initiateLC.invalidTemplateName,
    saved: [labels.templateSaveHeader, labels.templateSaveMsg],
    updated: [labels.templateUpdateHeader, labels.templateUpdateMsg],
    remove: labels.deleteTemplateHeader,
    removeQuestion: labels.deleteTemplateMessage,
    removed: labels.templateDeleteMsg,
  },
  DRAFT: {
    save: labels.saveDraft,
    name: labels.draftName,
    help: labels.draftDetails,
    invalidName: errors.initiateLC.invalidDraftName,
    saved: [labels.draftSaveHeader, labels.draftSaveMsg],
    updated: [labels.draftUpdateHeader, labels.draftUpdateMsg],
    remove: labels.deleteDraftHeader,
    removeQuestion: labels.deleteDraftMessage,
    removed: labels.draftDeleteMsg,
  },
} as const;

const named = (text: string, name: string) => format(text, { tempName: name, draftName: name });

interface Props<Form extends TradeApplication> {
  shelf: DraftStore<Form>;
  kept: Kept;
  stages: Progress;
  /** Returns the record to save, with the current entries. */
  record: () => Form;
  /** Looks up the entered bank codes. Returns false if one is wrong or can't be checked. The user has then seen the reason. */
  verify: () => Promise<boolean>;
  /** The question after saving: whether the user wants to continue with the form. */
  question: string;
  /** True if templates can be shared with other users of the company. */
  shared?: boolean;
  /** Returns all entries as one text. */
  entered: () => string;
  /** Runs once leaving the form loses nothing any more, as it was saved or the opened record was deleted. */
  onSettled: (entered: string) => void;
}

/**
 * Buttons that save a form as a template if it's valid, or as a draft even if it isn't. Saving again replaces what was saved before. The
 * template or draft with which the form was opened can be deleted.
 */
export const SavingButtons = observer(<Form extends TradeApplication>(props: Props<Form>) => {
  const { shelf, kept, stages, record, verify, question, shared, entered, onSettled } = props;
  const dashboard = useDashboard();
  /** The open dialog: it asks for a name, or whether to replace a template. Null if none is open. */
  const [asking, setAsking] = useState<{ state: SavedState; update: boolean } | null>(null);
  const [outcome, setOutcome] = useState<{ title: string; text: string } | null>(null);

  /** Replaces the saved record, unless it was deleted or changed elsewhere. In that case, the next attempt saves a new record. */
  const change = async ({ id, began }: Saved, form: Form) => {
    try {
      const baseline = await began;
      if (baseline && (await hasConflict(baseline, form))) {
        showMessages(null, [format(common.savedRecordChanged, { save: texts[form.state as SavedState].save })]);
        throw new FailedCall(412);
      }
      await shelf.change(id, form);
    } catch (error) {
      if (error instanceof FailedCall && [404, 412].includes(error.status)) {
        kept[form.state as SavedState] = null;
        if (error.status === 404 && kept.opened?.id === id) kept.opened = null;
      }
      throw error;
    }
  };
  const keep = async (state: SavedState, { name, visibility }: Pick<TradeApplication, "visibility"> & { name: string }) => {
    const stored = kept[state];
    const saved = entered(); // the user may continue typing until the bank responds
    const form = { ...record(), state, name, visibility: state === "TEMPLATE" ? (visibility ?? "PRIVATE") : kept.opened?.visibility };
    if (stored) await change(stored, form);
    const id = stored?.id ?? (await shelf.add(form));
    kept[state] = id ? savedAs(shelf, state, { id, name, visibility }) : null;
    shelf.latest = state;
    onSettled(saved);
    const [title, text] = texts[state][stored ? "updated" : "saved"];
    setAsking(null);
    setOutcome({ title, text: `${named(text, name)} ${question}` });
  };
  const begin = (state: SavedState) => async () => {
    const record = kept[state];
    if (!(await (state === "TEMPLATE" ? stages.check() : stages.checkEntries()))) return;
    if (!(await verify())) return;
    if (state === "DRAFT" && record) await keep(state, record);
    else setAsking({ state, update: !!record });
  };
  const [update] = useCall(() => keep("TEMPLATE", kept.TEMPLATE!));
  const { opened } = kept;
  return (
    <>
      <CallButton variant="default" size="md" onClick={begin("TEMPLATE")}>
        {labels.saveTemplate}
      </CallButton>
      <CallButton variant="default" size="md" onClick={begin("DRAFT")}>
        {labels.saveDraft}
      </CallButton>
      {opened && (
        <ConfirmAction
          size="md"
          color="red"
          variant="subtle"
          label={generic.common.delete}
          heading={texts[opened.state].remove}
          final
          question={texts[opened.state].removeQuestion}
          onClick={async () => {
            const { status } = await shelf.remove(opened.state, opened.id);
            if (status?.result !== "SUCCESSFUL") return;
            showMessages(null, [named(texts[opened.state].removed, kept[opened.state]?.name ?? opened.name)], "SUCCESS");
            onSettled(entered());
            dashboard.hideDetails();
          }}
        />
      )}
      {asking && !asking.update && (
        <NameWindow state={asking.state} shared={shared} onSave={(given) => keep(asking.state, given)} onClose={() => setAsking(null)} />
      )}
      {asking?.update && (
        <ConfirmDialog
          title={labels.saveTemplate}
          text={labels.templateUpdate}
          yes={labels.update}
          no={generic.common.cancel}
          onYes={update}
          onClose={() => setAsking(null)}
        />
      )}
      {outcome && <ConfirmDialog {...outcome} onYes={() => {}} onNo={dashboard.hideDetails} onClose={() => setOutcome(null)} />}
    </>
  );
}) as <Form extends TradeApplication>(props: Props<Form>) => React.JSX.Element;

interface NameProps {
  state: SavedState;
  shared?: boolean;
  onSave: (given: { name: string; visibility: "PRIVATE" | "PUBLIC" }) => Promise<unknown>;
  onClose: () => void;
}

function NameWindow({ state, shared, onSave, onClose }: NameProps) {
  const [given] = useState(() => observable({ name: "", visibility: "PRIVATE" as "PRIVATE" | "PUBLIC" }));
  const { save, name, help, invalidName } = texts[state];
  return (
    <Modal title={save} onClose={onClose}>
      <FormPage submit={generic.common.save} onSubmit={() => onSave(given)} onCancel={onClose}>
        <TextField
          label={name}
          help={help}
          required={invalidName}
          rule={(text) => !/^[\p{L}\p{M}\p{Join_C}\d][\p{L}\p{M}\p{Join_C}\d ,.'()/&_-]*$/u.test(text.trim()) && invalidName}
          maxLength={40}
          {...field(given, "name")}
        />
        {shared && state === "TEMPLATE" && (
          <RadioField
            label={labels.templateType}
            options={[
              { value: "PRIVATE", label: labels.private },
              { value: "PUBLIC", label: labels.public },
            ]}
            {...field(given, "visibility")}
          />
        )}
      </FormPage>
    </Modal>
  );
}
