import { type Content, removeContent, upload } from "@/framework/elements/api/calls/contents";
import type { Bound } from "@/framework/elements/api/fields/field-state";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { nls } from "./mailbox.texts";

const purpose = { transactionType: "IM" };

/** Each file goes to the bank as soon as it is chosen, and once. */
const uploads = new WeakMap<File, Promise<Content>>();

function uploaded(file: File): Promise<Content> {
  const known = uploads.get(file);
  if (known) return known;
  const content = upload(file, purpose);
  uploads.set(file, content);
  content.catch(() => uploads.delete(file)); // the next try sends it anew
  return content;
}

/** The records of files that are at the bank, as a mail takes them. */
export const contentsOf = (files: readonly File[]): Promise<Content[]> => Promise.all(files.map(uploaded));

/** Files to send with a mail. It can't go before they have arrived at the bank. */
export const AttachFiles = (props: Bound<File[]>) => (
  <FileInput
    {...props}
    label={nls.labels.attachFile}
    help={`${nls.messages.fileSize} ${nls.messages.fileType}`}
    types={["jpeg", "jpg", "png", "doc", "docx", "pdf", "txt", "zip", "csv", "xls", "xlsx"]}
    maxSize={5 * MB}
    most={5}
    onChange={(files) => {
      const before = (typeof props.value === "function" ? props.value() : props.value) ?? [];
      for (const file of before.filter((one) => !files.includes(one)))
        uploads
          .get(file)
          ?.then(({ contentId }) => removeContent(contentId.value, purpose))
          .catch(() => {});
      props.onChange(files);
      contentsOf(files).catch(() => {}); // the user has read why; the field says so again when the mail is sent
    }}
    check={async (files) => void (await contentsOf(files))}
  />
);
