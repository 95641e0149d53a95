/*
 * Keeps the state for blocking or unblocking mobile banking and leads from the form to the review.
 * The request leaves through the `send` function that goes along with the review data.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchRegistration } from "../mobile-banking-registration/model";

interface BlockRequest {
  action: "BLOCK" | "UNBLOCK" | "";
  userName: string;
}

/** The data that the review shows to customers and approvers. */
export interface BlockReview extends BlockRequest {
  mobileNumber?: string;
}

const blockMobileBanking = (request: BlockRequest): Promise<Answer> =>
  baseService.update({ url: "mobileBanking/block", version: "cz/v1", body: request });

export const blockUnblock = ({ dashboard }: ComponentParams) =>
  viewModel({
    registration: reading(fetchRegistration),
    request: observable({ action: "", userName: "" } as BlockRequest),
    /** True while the user is asked to confirm the blocking. */
    asking: false,

    // "BLOCK" sets `asking` and stops here until the question is answered, while "UNBLOCK" goes
    // straight to the review.
    submit() {
      this.asking = this.request.action === "BLOCK";
      if (!this.asking) return this.review();
    },
    review() {
      // Both the review and `send` use this copy, so they agree even if the form changes later.
      // Trimming turns "Retail " into "Retail".
      const request = { ...this.request, userName: this.request.userName.trim() };
      const data: BlockReview = { ...request, mobileNumber: this.registration.value?.mobileNumber };
      return dashboard.loadComponent("review-block-unblock-mb", { data, send: () => blockMobileBanking(request) });
    },
    closeQuestion() {
      this.asking = false;
    },
  });
