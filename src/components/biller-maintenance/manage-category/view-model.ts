import { observable } from "mobx";
import { showMessages } from "@/framework/base-models/messages";
import type { Answer } from "@/framework/base-models/request";
import { reading } from "@/framework/elements/api/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type Draft, deleteCategory, fetchCategory, type ListedCategory, saveCategory, updatePriority } from "../categories";
import { nls } from "../manage-category.texts";

const { heading, labels, confirmScreen } = nls;

/** What has become of a change. */
export interface CategoryOutcome {
  message: string;
  status: string;
  reference?: string;
}

const statusOf = (status: number) => (status === 202 ? confirmScreen.pendingApproval : confirmScreen.completed);

export const manageCategory = ({ dashboard }: ComponentParams) =>
  viewModel({
    categories: reading(fetchCategory),
    /** The order as it was changed, until it is saved. */
    order: null as readonly ListedCategory[] | null,
    /** The one category that is being added or changed. */
    draft: null as Draft | null,
    outcome: null as CategoryOutcome | null,

    get rows(): readonly ListedCategory[] {
      return this.order ?? this.categories.value ?? [];
    },
    opened() {
      dashboard.headerName = heading.manageCategory;
      this.categories.read();
    },
    begin(category?: ListedCategory) {
      this.draft = observable({ category, name: category?.name ?? "", icon: [] as File[] }, {}, { deep: false });
    },
    cancel() {
      this.draft = null;
    },
    async save() {
      const draft = this.draft!;
      await this.tell(await saveCategory(draft), draft.category ? labels.editMessage : labels.createMessage);
      this.draft = null;
    },
    async remove({ id, billerCount }: ListedCategory) {
      if (billerCount) return showMessages(null, [labels.noCategoryMappedError]);
      await this.tell(await deleteCategory(id), labels.deleteMessage);
    },
    /** Shows the outcome, and the list as the bank has it now. */
    async tell(answer: Answer, message: string) {
      const { status } = answer as { status?: { referenceNumber?: string } };
      this.outcome = { message, status: statusOf(answer.getResponseStatus()), reference: status?.referenceNumber };
      this.order = null;
      await this.categories.read();
    },
    close() {
      this.outcome = null;
    },
    /** Puts a category into another's place. */
    move(from: number, to: number) {
      if (to < 0 || to >= this.rows.length || from === to) return;
      const order = this.rows.toSpliced(from, 1);
      this.order = order.toSpliced(to, 0, this.rows[from]!);
    },
    async saveOrder() {
      await this.tell(await updatePriority(this.rows), labels.priorityMessage);
    },
  });

export type ManageCategory = ReturnType<typeof manageCategory>;
