/*
 * Reads whether the facility is enabled and keeps the user's choice beside it. A changed choice
 * goes to the review together with the function that sends it, so nothing is updated until the
 * review calls that function; an unchanged one only sets a message.
 */
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "./texts";

interface Facility {
  enabled: boolean;
}

const request = { url: "financialTransaction/facility", version: "cz/v1" } as const;

const fetchTransactionFacility = (): Promise<Facility> => baseService.fetch({ ...request });
const changeFacility = (facility: Facility): Promise<Answer> => baseService.update({ ...request, body: facility });

export const financialTransaction = ({ dashboard }: ComponentParams) =>
  viewModel({
    facility: reading(fetchTransactionFacility),
    wanted: null as boolean | null,
    /** Shown if the user submits the current setting, as there is nothing to change. */
    message: "",

    async opened() {
      const { enabled = false } = await this.facility.readValue();
      this.wanted ??= enabled; // keeps the user's choice on the way back from the review
    },
    review() {
      // Both assertions rely on `opened` having finished: before that, `wanted` can be null and
      // `facility` may have no value to compare with.
      const enabled = this.wanted!;
      if (enabled === this.facility.value!.enabled) {
        this.message = enabled ? nls.addOnServices.popup : nls.addOnServices.popupDisable;
        return;
      }
      return dashboard.loadComponent("review-enable-financial-transaction", { data: { enabled }, send: () => changeFacility({ enabled }) });
    },
    closeMessage() {
      this.message = "";
    },
  });
