import type { Identifier } from "@/base-models/values";

/** A file that the bank keeps. */
export interface BankContent {
  contentId: Identifier;
  /** Only for files that the bank manages as documents. */
  documentId?: Identifier;
  title: string;
  /** The file in Base64, if the file itself was requested. */
  content?: string;
}
