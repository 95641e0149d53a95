import type { Identifier } from "@/base-models/values";

/** A file that the bank keeps. */
export interface BankContent {
  contentId: Identifier;
  /** Where the bank manages it as a document. */
  documentId?: Identifier;
  title: string;
  /** In Base64, where the file itself was read. */
  content?: string;
}
