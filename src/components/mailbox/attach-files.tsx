import { uploadOnce, withdrawFile } from "@/framework/elements/api/calls/contents";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import type { BankContent } from "@/records/contents";
import { nls } from "./mailbox.texts";

const purpose = { transactionType: "IM" };

/** The records of files that are at the bank, as a mail takes them. */
export const contentsOf = (files: readonly File[]): Promise<BankContent[]> => Promise.all(files.map((file) => uploadOnce(file, purpose)));

/** Files to send with a mail. It can't go before they have arrived at the bank. */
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
      contentsOf(files).catch(() => {}); // the user has read why; the field says so again when the mail is sent
    }}
    check={async (files) => void (await contentsOf(files))}
  />
);
