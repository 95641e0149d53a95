import { observer } from "mobx-react-lite";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput } from "@/framework/elements/api/fields/file-input";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { nls } from "@/resources/nls/application-documents";
import type { About } from "../step";
import styles from "./attachments.module.css";
import { type Asked, type Attached, documentsSize, documentTypes, download, isMandatory, removeDocument } from "./model";

interface Props {
  asked: Asked;
  about: About;
  /** What the files take that are still to be sent. */
  size: number;
}

/** The files that stand for one kind of document. */
export const Attachments = observer(({ asked, about, size }: Props) => {
  const { description, attached } = asked;
  const add = (files: File[]) => attached.push(...files.map((file) => ({ name: file.name, remarks: "", file, contentId: "" })));
  const drop = async (one: Attached) => {
    if (one.contentId) await removeDocument(one.contentId, about);
    asked.attached = asked.attached.filter((other) => other !== one);
  };
  return (
    <div className={styles.document}>
      <FileInput
        label={description}
        required={isMandatory(asked) && nls.noFile}
        types={documentTypes}
        maxSize={Math.max(documentsSize - size, 0)}
        most={Infinity}
        held={attached.length}
        value={[]}
        onChange={add}
      />
      {attached.length > 0 && (
        <ul className={styles.files} aria-label={`${nls.tableHeading}: ${description}`}>
          {attached.map((one, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two files may have one name
            <li key={`${at} ${one.name}`}>
              <File attached={one} about={about} />
              <CallButton
                variant="subtle"
                size="compact-md"
                color="red"
                aria-label={`${nls.deleteDocumentClick} ${one.name}`}
                onClick={() => drop(one)}
              >
                {nls.deleteDocumentClick}
              </CallButton>
            </li>
          ))}
        </ul>
      )}
    </div>
  );
});

const File = observer(({ attached, about }: { attached: Attached; about: About }) =>
  attached.contentId ? (
    <Sent attached={attached} about={about} />
  ) : (
    <>
      <span className={styles.name}>{attached.name}</span>
      <TextField label={nls.remarks} maxLength={80} {...field(attached, "remarks")} />
    </>
  ),
);

/** A file that is at the bank, to be read again. */
export const Sent = ({ attached: { contentId, name, remarks }, about }: { attached: Attached; about: About }) => (
  <span className={styles.sent}>
    <CallButton variant="transparent" title={nls.documentDownloadClickTitle} onClick={() => download(contentId, about)}>
      {name}
    </CallButton>
    {remarks && <small>{remarks}</small>}
  </span>
);
