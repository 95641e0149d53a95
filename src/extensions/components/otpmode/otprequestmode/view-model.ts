/*
 * Loads the delivery modes and prepares the two kinds of change. Each review method passes the old
 * and new mode, with a send function, to a review component; the request is made only when that
 * function is called.
 */
import { reading } from "@/base-models/calls/reading";
import { closeNotificationMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "./texts";

const { otpmode: labels } = nls;

/**
 * CodeMode is derived from these values, so a new entry extends the type and the choices together.
 */
export const modes = [
  { value: "SMS", label: labels.sms },
  { value: "EMAIL", label: labels.email },
  { value: "BOTH", label: labels.both },
] as const;
export type CodeMode = (typeof modes)[number]["value"];

/** How one-time passwords reach the user: the current mode, and the bank's default. */
interface Delivery {
  currentMode: CodeMode;
  defaultMode: CodeMode;
  /** The mode that takes effect after the cooling period. */
  pending?: { mode: CodeMode; from: string };
}

const version = "cz/v1";

const fetchDelivery = (): Promise<Delivery> => baseService.fetch({ url: "otprequestmode/userId", version });

async function changeMode(mode: CodeMode, action: "UPDATE" | "DELETE"): Promise<Answer<{ message?: { detail?: string } }>> {
  const answer = await baseService.add({ url: "otprequestmode/getotpmodedetails", version, body: { mode, action } });
  // Reached only if the request succeeds; a failure leaves the notifications alone.
  closeNotificationMessages("info"); // the confirmation says the same
  return answer;
}

/** The data of both reviews. */
export interface ModeChange {
  oldotp: CodeMode;
  newotp: CodeMode;
}

export const otpRequestMode = ({ dashboard }: ComponentParams) =>
  viewModel({
    delivery: reading(fetchDelivery),
    OTP: "" as CodeMode | "",

    review() {
      // The cast drops the initial empty string, which the required radio field has to keep from
      // being submitted.
      const newotp = this.OTP as CodeMode;
      const data: ModeChange = { oldotp: this.delivery.value!.currentMode, newotp };
      dashboard.loadComponent("review-otprequestmode", { data, send: () => changeMode(newotp, "UPDATE") });
    },
    reviewDeletion() {
      const { currentMode, defaultMode } = this.delivery.value!;
      const data: ModeChange = { oldotp: currentMode, newotp: defaultMode };
      // The review shows the default as the new mode, but the request names the mode being
      // deleted: with current EMAIL and default SMS, it sends EMAIL with DELETE.
      dashboard.loadComponent("delete-otprequestmode", { data, send: () => changeMode(currentMode, "DELETE") });
    },
  });
