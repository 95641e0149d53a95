/*
 * Keeps the values of a complaint, the lists to choose from and the steps that lead to sending it.
 * When the screen opens, the natures are read, and the subjects too if a nature is already known;
 * a change of nature then replaces the subjects. Both review and confirm use request, which is
 * built from the current values, so they agree as long as nothing is changed in between.
 */
import { observable, observableRef } from "mobx";
import { nls } from "@/extensions/resources/nls/register-track-compliance";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import { reading } from "@/framework/elements/api/reading";
import type { ComponentParams } from "@/framework/screen";
import { type Complaint, createComplaintDetail, fetchNatures, getSubjectDetail } from "../model";

interface Params {
  id?: Identifier;
  /** A closed complaint that is registered again. */
  complaint?: Complaint;
}

/** What the review shows. */
export interface ComplaintReview extends Complaint {
  /**
   * The account as it is displayed, while accountNo holds the value that is sent.
   */
  account: string;
  nature: string;
  subject: string;
}

export type CreateRegisterRequest = ReturnType<typeof createRegisterRequest>;

/**
 * Gives the id itself if the list isn't loaded or lacks it, so the review shows "3" rather than
 * nothing.
 */
const labelOf = (options: { value: string; label: string }[] | undefined, value: string) =>
  options?.find((option) => option.value === value)?.label ?? value;

export const createRegisterRequest = ({ dashboard, params }: ComponentParams<Params>) => {
  const { broadcodeId = "", subjectId = "", description = "", state = "", branchOffice = "" } = params.complaint ?? {};
  // The account is tracked by reference, so only replacing it counts as a change. Binding lets the
  // methods be passed on as callbacks.
  return observable(
    {
      id: params.id,
      account: null as Account | null,
      complaint: observable({ broadcodeId, subjectId, description, state, branchOffice }),
      natures: reading(async () => {
        // An answer without natures counts as an empty list.
        const { natures = [] } = await fetchNatures();
        return natures.map(({ broadcodeId: value, description: label }) => ({ value, label }));
      }),
      subjects: reading(async (nature: string) => {
        const { subjects = [] } = await getSubjectDetail(nature);
        return subjects.map(({ subjectId: value, description: label }) => ({ value, label }));
      }),

      opened() {
        dashboard.headerName = nls.registerTrack.regNewComplaint;
        this.natures.read();
        // Only a complaint that is registered again has a nature at this point.
        if (this.complaint.broadcodeId) this.subjects.read(this.complaint.broadcodeId);
      },
      // Has to run after the new nature is stored. The old subject and its options belong to the
      // previous nature, so both are cleared first; if the nature was emptied, nothing is read and
      // they stay empty.
      natureChanged() {
        this.complaint.subjectId = "";
        this.subjects.clear();
        if (this.complaint.broadcodeId) this.subjects.read(this.complaint.broadcodeId);
      },
      // Can be read only once an account is chosen, as it is null until then.
      get request(): Complaint {
        return { accountNo: this.account!.id.value, ...this.complaint };
      },
      review() {
        const data: ComplaintReview = {
          ...this.request,
          account: this.account!.id.displayValue,
          nature: labelOf(this.natures.value, this.complaint.broadcodeId),
          subject: labelOf(this.subjects.value, this.complaint.subjectId),
        };
        dashboard.loadComponent("review-create-register-request", { data }, this);
      },
      confirm() {
        return createComplaintDetail(this.request);
      },
    },
    { account: observableRef, natures: false, subjects: false },
    { autoBind: true },
  );
};
