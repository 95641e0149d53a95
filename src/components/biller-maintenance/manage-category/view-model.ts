/*
 * Keeps the state of the category list: what the bank returned, an order not yet saved, the one
 * open draft and the outcome of the last change. `rows` lays the unsaved order over the list, so
 * that order survives a new reading. Before an existing category or the order is saved, the
 * current data is fetched and compared with what the screen was based on. Completed calls end in
 * `tell`, which sets the outcome and reads the list again.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { checkConflict } from "@/base-models/service/changes";
import { viewModel } from "@/framework/screen";
import { type BillerCategory, fetchBillerCategories } from "@/records/billers";
import { type Draft, deleteCategory, saveCategory, updatePriority } from "../categories";
import { nls } from "../manage-category.texts";

const { labels, confirmScreen } = nls;

/** The outcome of a change. */
export interface CategoryOutcome {
  message: string;
  status: string;
  reference?: string;
}

/**
 * 202 is HTTP's Accepted: the change was taken but isn't carried out yet.
 */
const statusOf = (status: number) => (status === 202 ? confirmScreen.pendingApproval : confirmScreen.completed);

export const manageCategory = () =>
  viewModel({
    categories: reading(fetchBillerCategories),
    /** The IDs of the categories in their new order. Null if there is none that still has to be saved. */
    order: null as readonly string[] | null,
    /** The one category that is being added or changed. */
    draft: null as Draft | null,
    outcome: null as CategoryOutcome | null,

    get rows(): readonly BillerCategory[] {
      const { order } = this;
      const listed = this.categories.value ?? [];
      // Categories that were added in the meantime come last.
      const placeOf = ({ id }: BillerCategory) => (order!.includes(id) ? order!.indexOf(id) : listed.length);
      // If A, B and C are listed and the order is C, A, then B gets place 3, which gives C, A, B.
      // Deleted categories drop out, as only listed ones are sorted.
      return order ? listed.toSorted((one, other) => placeOf(one) - placeOf(other)) : listed;
    },
    begin(category?: BillerCategory) {
      // Kept shallow so that `category` stays the same object as in `rows`, by which the screen
      // finds the row to replace with the form.
      this.draft = observable({ category, name: category?.name ?? "", icon: [] as File[] }, {}, { deep: false });
    },
    cancel() {
      this.draft = null;
    },
    async save() {
      const draft = this.draft!;
      const { category } = draft;
      if (category) {
        const read = async () => (await fetchBillerCategories()).find(({ id }) => id === category.id);
        const showAnew = async () => {
          await this.categories.read();
          this.draft = null;
        };
        await checkConflict({ record: category, read }, { name: draft.name, logo: {} }, showAnew); // the number of billers may change
      }
      await this.tell(await saveCategory(draft), draft.category ? labels.editMessage : labels.createMessage);
      // Not reached if saving fails, so the form then stays open with its entries.
      this.draft = null;
    },
    async remove({ id, billerCount }: BillerCategory) {
      if (billerCount) return showMessages(null, [labels.noCategoryMappedError]);
      await this.tell(await deleteCategory(id), labels.deleteMessage);
    },
    /** Shows the outcome, and reads the list again. */
    async tell(answer: Answer, message: string) {
      const { status } = answer as { status?: { referenceNumber?: string } };
      this.outcome = { message, status: statusOf(answer.getResponseStatus()), reference: status?.referenceNumber };
      await this.categories.read();
    },
    close() {
      this.outcome = null;
    },
    /** Moves a category to another position. */
    move(from: number, to: number) {
      if (to < 0 || to >= this.rows.length || from === to) return;
      const order = this.rows.map(({ id }) => id);
      // `to` counts after the removal: moving 0 to 2 in A, B, C, D gives B, C, D, then B, C, A, D.
      this.order = order.toSpliced(from, 1).toSpliced(to, 0, order[from]!);
    },
    async saveOrder() {
      // The bank's order as last read, not the one on screen.
      const known = this.categories.value!.map(({ id }) => id);
      // Leaves out categories added since, so that only a deletion or another order counts as a
      // conflict.
      const read = async () => (await fetchBillerCategories()).flatMap(({ id }) => (known.includes(id) ? id : []));
      const showAnew = async () => {
        await this.categories.read();
        this.order = null;
      };
      await checkConflict({ record: known, read }, undefined, showAnew);
      // Sends the position of each row, from 1, including those that weren't moved.
      const answer = await updatePriority(this.rows);
      this.order = null;
      await this.tell(answer, labels.priorityMessage);
    },
  });

export type ManageCategory = ReturnType<typeof manageCategory>;
