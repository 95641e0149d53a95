import { uploadOnce, withdrawFile } from "@/framework/elements/api/calls/contents";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import type { BankContent } from "@/records/contents";
import { nls } from "./mailbox.texts";

const purpose = { transactionType: "IM" };

/** Returns the files' records at the bank, as a mail refers to them. Uploads those that aren't there yet. */
export const contentsOf = (files: readonly File[]): Promise<BankContent[]> => Promise.all(files.map((file) => uploadOnce(file, purpose)));

/** Field for the attachments of a mail. They're uploaded when they're chosen, and the mail can't be sent before they have arrived. */
export const AttachFiles = (props: BindingProps<File[]>) => (
  <FileInput
    {...props}
    label={nls.labels.attachFile}
    help={`${nls.messages.fileSize} ${nls.messages.fileType}`}
    types={["jpeg", "jpg", "png", "doc", "docx", "pdf", "txt", "zip", "csv", "xls", "xlsx"]}
    maxSize={5 * MB}
    max={5}
    onChange={(files) => {
      const before = (typeof props.value === "function" ? props.value() : props.value) ?? [];
      for (const file of before.filter((one) => !files.includes(one))) withdrawFile(file, purpose);
      props.onChange(files);
      contentsOf(files).catch(() => {}); // the user has seen the reason; sending the mail uploads the file again
    }}
    check={async (files) => void (await contentsOf(files))}
  />
);
