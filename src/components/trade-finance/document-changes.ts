import { makeAutoObservable } from "mobx";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { ContractDocumentUpdate } from "@/records/trade-contracts";
import type { AttachedDocument } from "@/records/trade-finance";
import { nls as errors } from "@/resources/nls/trade-finance-errors";

const keyOf = ({ contentId }: AttachedDocument) => contentId.value;

/**
 * The documents that the user has attached to a contract or removed from it, but not sent yet. They belong to the view model, so that they
 * aren't lost when another section is opened.
 */
export class DocumentChanges {
  attached: readonly AttachedDocument[];
  deleted: readonly AttachedDocument[];

  /** Starts with the changes of a request that was sent back, if there is one. */
  constructor({ attachedDocuments = [], deletedDocuments = [] }: Partial<ContractDocumentUpdate> = {}) {
    this.attached = attachedDocuments;
    this.deleted = deletedDocuments;
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  get any(): boolean {
    return this.attached.length + this.deleted.length > 0;
  }

  of(documents: readonly AttachedDocument[]): AttachedDocument[] {
    const gone = this.deleted.map(keyOf);
    return [...documents.filter((document) => !gone.includes(keyOf(document))), ...this.attached];
  }

  change(before: readonly AttachedDocument[], now: readonly AttachedDocument[]): void {
    const [known, left] = [before.map(keyOf), now.map(keyOf)];
    this.attached = now.filter((document) => !known.includes(keyOf(document)));
    this.deleted = before.filter((document) => !left.includes(keyOf(document)));
  }

  /** Asks before the user goes back, as long as there are changes that would be lost. */
  guard(dashboard: DashboardContext): void {
    dashboard.beforeBack = () => (this.any ? errors.messages.cancelOperation : undefined);
  }

  clear(): void {
    this.attached = [];
    this.deleted = [];
  }
}
