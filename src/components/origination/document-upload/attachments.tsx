/*
 * Lets the user attach files to one document, and shows each file in one of two forms. New files
 * go straight into the document's own `attached` list, which the step saves later. A file counts
 * as stored once it has a `contentId`: until then its remarks can be edited, and afterwards it can
 * be downloaded.
 */
import { observer } from "mobx-react-lite";
import type { CSSProperties } from "react";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput } from "@/framework/elements/api/fields/file-input";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { nls } from "@/resources/nls/application-documents";
import type { StepContext } from "../step";
import styles from "./attachments.module.css";
import { Files, KeptFile } from "./files";
import { type AskedDocument, type Attached, documentsSize, documentTypes, download, isMandatory, removeDocument } from "./model";

interface Props {
  asked: AskedDocument;
  about: StepContext;
  /** Total size of the files that haven't been sent yet, in bytes. */
  size: number;
}

/** Returns the props of a document's section. A mandatory document is marked next to its name. */
export const markOf = (mandatory: boolean) => ({
  className: mandatory ? `${styles.document} ${styles.required}` : styles.document,
  style: { "--required": JSON.stringify(nls.required) } as CSSProperties,
});

/** The files for one type of document. */
export const Attachments = observer(({ asked, about, size }: Props) => {
  const { description, attached } = asked;
  // The empty `contentId` marks a file as not stored, and saving picks the entries whose `file` is
  // set.
  const add = (files: File[]) => attached.push(...files.map((file) => ({ name: file.name, remarks: "", file, contentId: "" })));
  const drop = async (one: Attached) => {
    // A stored file is removed at the bank first. If that call fails, the entry stays in the list
    // and can be deleted again. An unsent file needs no call.
    if (one.contentId) await removeDocument(one.contentId, about);
    // Compares the objects themselves, as two files can share a name.
    asked.attached = asked.attached.filter((other) => other !== one);
  };
  // `maxSize` is the room that is left: with 3 MB waiting to be sent, 5 MB less 3 MB allows 2 MB
  // more, and it never drops below 0. `value` stays empty because chosen files move into
  // `attached`.
  return (
    <div {...markOf(isMandatory(asked))}>
      <FileInput
        label={description}
        required={isMandatory(asked) && nls.noFile}
        types={documentTypes}
        maxSize={Math.max(documentsSize - size, 0)}
        max={Infinity}
        held={attached.length}
        value={[]}
        onChange={add}
      />
      <Files label={description} files={attached} onDelete={drop}>
        {(one) => <File attached={one} about={about} />}
      </Files>
    </div>
  );
});

const File = observer(({ attached, about }: { attached: Attached; about: StepContext }) =>
  attached.contentId ? (
    <Sent attached={attached} about={about} />
  ) : (
    <>
      <span className={styles.name}>{attached.name}</span>
      <TextField label={nls.remarks} maxLength={80} {...field(attached, "remarks")} />
    </>
  ),
);

/** A file that is stored at the bank. The user can download it. */
export const Sent = ({ attached: { contentId, name, remarks }, about }: { attached: Attached; about: StepContext }) => (
  <KeptFile name={name} remarks={remarks} onOpen={() => download(contentId, about)} />
);
