/*
 * Lists the documents attached to a trade application and lets the user upload, remove and
 * annotate them. A chosen file first joins a local list of uploads. On success it moves from there
 * into the bound field, and on failure it stays with its message, which also makes the field
 * invalid. Remarks are edited in a separate window and written back into the same field.
 */
import { CloseButton, Input, Loader } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useContext, useState } from "react";
import { getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { FailedCall } from "@/base-models/request";
import { downloadContent, uploadOnce } from "@/framework/elements/api/calls/contents";
import { Modal } from "@/framework/elements/api/display/modal";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { type BindingProps, fieldValue } from "@/framework/elements/api/fields/field-state";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { nls as files } from "@/framework/elements/api/fields/files.texts";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { useField } from "@/framework/elements/api/fields/use-field";
import { Tracker } from "@/framework/elements/api/fields/validation-group";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import type { AttachedDocument } from "@/records/trade-finance";
import { nls } from "@/resources/nls/document-details";
import { nls as generic } from "@/resources/nls/generic";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import styles from "./attach-documents.module.css";

const { labels } = nls;
const { messages } = errors;

interface ListProps extends Pick<TableProps<AttachedDocument>, "actions"> {
  rows: readonly AttachedDocument[];
  label?: string;
  /** True if the rows are numbered. */
  numbered?: boolean;
}

/** Lists files that are stored at the bank. Each can be downloaded. */
export const AttachmentsTable = ({ label = instructions.labels.documentTable, rows, actions, numbered }: ListProps) => (
  <Table<AttachedDocument>
    label={label}
    rows={rows}
    empty={messages.noDocsAttached}
    columns={[
      numbered && { label: details.labels.srNo, key: "number", rowNumber: true, value: (row) => rows.indexOf(row) + 1 },
      { label: labels.fileName, key: "fileName" },
      { label: labels.docId, key: "contentId" },
      { label: labels.docCategory, key: "category" },
      { label: labels.docType, key: "type" },
      { label: labels.dateOfAttachement, key: "date" },
      { label: labels.remarks, key: "remarks" },
    ]}
    onOpen={({ contentId }) => {
      downloadContent(contentId.value).catch(() => {}); // the user has already seen the reason
    }}
    actions={actions}
  />
);

/** An upload that is still running or has failed. */
interface Upload {
  file: File;
  /** Why the upload failed. Empty if it hasn't. */
  problem: string;
}

/**
 * Attaches documents to an application or a contract: `<AttachDocuments {...field(lc, "attachedDocuments")} />`. A file is added to the
 * record as soon as it's uploaded. If the upload fails, the reason is shown next to the file, and the form can't be submitted until the
 * user has removed it.
 */
export const AttachDocuments = observer((props: BindingProps<AttachedDocument[] | undefined>) => {
  // May be missing, hence the optional calls below.
  const tracker = useContext(Tracker);
  // Kept outside the record, so unfinished files are never part of what is sent. The initializer
  // runs once, so the same list survives redraws.
  const [uploads] = useState(() => observable<Upload>([]));
  // The document whose remarks are being edited, or null while the window is closed.
  const [remarked, setRemarked] = useState<AttachedDocument | null>(null);
  // The entry function reports the first failed upload as the field's problem. Running uploads
  // have an empty text and are skipped.
  const { value, change, control } = useField<AttachedDocument[] | undefined>(
    { ...props, label: labels.attachedDocuments },
    { entry: () => uploads.find(({ problem }) => problem)?.problem },
  );
  const documents = value ?? [];

  // Handles one file from start to end. Several calls can run at the same time, so nothing here
  // may rely on the state at the last redraw.
  const send = async (file: File) => {
    uploads.push({ file, problem: "" });
    // MobX wraps the pushed object, so it has to be read back. Changing the original object
    // wouldn't redraw the list, and remove() wouldn't find it. Nothing may be awaited between the
    // two lines, or the last entry could be another file.
    const upload = uploads.at(-1)!;
    // Tells the surrounding form that an upload is under way. The function it returns is called at
    // the end, whether or not the upload succeeds.
    const arrived = tracker?.await();
    try {
      const { contentId } = await uploadOnce(file, { moduleIdentifier: "TRADE_FINANCE", silent: true });
      uploads.remove(upload);
      // Reads the field anew instead of using the documents from the redraw. If a.pdf and b.pdf
      // start together on an empty list, a.pdf makes it [a] and b.pdf then [a, b]. With the old
      // list, b.pdf would replace a.pdf.
      change([...(fieldValue(props) ?? []), { contentId, fileName: file.name, date: getDate("ISO_DATE") }]);
    } catch (error) {
      // Only failed calls are shown next to the file. Other errors are passed on.
      if (!(error instanceof FailedCall)) throw error;
      upload.problem = error.message;
    } finally {
      arrived?.();
    }
  };

  return (
    <div id={control.id} className={styles.documents}>
      <AttachmentsTable
        rows={documents}
        actions={(document) => [
          !document.type && { label: labels.remarks, onClick: () => setRemarked(document) },
          { label: labels.remove, onClick: () => change(documents.filter((other) => other !== document)) },
        ]}
      />
      {uploads.length > 0 && (
        <ul>
          {uploads.map((upload, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a file can be chosen again after its upload has failed
            <li key={at}>
              <span>{upload.file.name}</span>
              {upload.problem ? <Input.Error role="alert">{upload.problem}</Input.Error> : <Loader size="xs" />}
              {upload.problem && (
                <CloseButton aria-label={format(files.remove, { name: upload.file.name })} onClick={() => uploads.remove(upload)} />
              )}
            </li>
          ))}
        </ul>
      )}
      <FileInput
        label={documents.length ? labels.attachAnotherDocument : labels.attachDocument}
        help={messages.note}
        types={["jpeg", "jpg", "png", "doc", "pdf", "txt", "zip"]}
        maxSize={5 * MB}
        max={20}
        value={[]}
        onChange={(files) => {
          // Starts the uploads without waiting for one another, so the documents end up in the
          // order in which they arrive.
          for (const file of files) void send(file);
        }}
      />
      {remarked && (
        <RemarksWindow
          document={remarked}
          onSave={(remarks) => {
            // Finds the document by identity and replaces it with a copy that has the new remarks.
            // The other entries keep their identity, and the field receives a new array.
            change(documents.map((other) => (other === remarked ? { ...other, remarks } : other)));
            setRemarked(null);
          }}
          onClose={() => setRemarked(null)}
        />
      )}
    </div>
  );
});

interface RemarksProps {
  document: AttachedDocument;
  onSave: (remarks: string) => void;
  onClose: () => void;
}

/**
 * Edits the remarks of one document. It changes nothing itself: the caller saves them and closes
 * the window.
 */
function RemarksWindow({ document, onSave, onClose }: RemarksProps) {
  // Works on a separate record, so closing the window discards what was typed. Missing remarks
  // start as empty text.
  const [given] = useState(() => observable({ remarks: document.remarks ?? "" }));
  return (
    <Modal title={document.fileName} size="sm" onClose={onClose}>
      <FormPage sendsNothing submit={generic.common.ok} onSubmit={() => onSave(given.remarks)} onCancel={onClose}>
        <TextField label={labels.remarks} maxLength={80} {...field(given, "remarks")} />
      </FormPage>
    </Modal>
  );
}
