import { makeAutoObservable } from "mobx";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { ContractDocumentUpdate } from "@/records/trade-contracts";
import type { AttachedDocument } from "@/records/trade-finance";
import { nls as errors } from "@/resources/nls/trade-finance-errors";

const keyOf = ({ contentId }: AttachedDocument) => contentId.value;

/** What the user has attached to a contract and removed from it, until it's sent. It belongs to the view model, so that no other section loses it. */
export class DocumentChanges {
  attached: readonly AttachedDocument[];
  deleted: readonly AttachedDocument[];

  /** Begins with what was asked for in a request that was sent back. */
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

  /** Has the way back ask as long as something would be lost. */
  guard(dashboard: DashboardContext): void {
    dashboard.beforeBack = () => (this.any ? errors.messages.cancelOperation : undefined);
  }

  clear(): void {
    this.attached = [];
    this.deleted = [];
  }
}
