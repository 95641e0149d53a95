/*
 * Keeps the user's choices for a mobile banking registration and turns them into the change to
 * send. `change` is derived from the choices, and `review` passes it on together with the details
 * that are just for display.
 */
import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { MobileBanking, MobileBankingChange } from "@/records/mobile-banking";
import { nls } from "../mobilebankingregistration.texts";
import { type ActionName, actionCode, actionLabel } from "./actions";
import { changeRegistration, fetchRegistration } from "./model";

/** The data that the review shows to customers and approvers. */
export interface RegistrationRequest extends MobileBankingChange {
  action?: string;
  registration?: MobileBanking;
}

export const mobileBankingRegistration = ({ dashboard }: ComponentParams) =>
  viewModel({
    registration: reading(fetchRegistration),
    action: "" as ActionName | "",
    primary: null as Account | null,
    secondary: null as Account | null,
    newMobileNumber: "",

    /** Returns true if the chosen action requires this account. */
    asksFor(detail: "primary" | "secondary") {
      return this.action === detail || this.action === "R";
    },
    // Leaves out entries that don't belong to the chosen action. If the user picks a secondary
    // account and then switches to "MB", the account stays in the model but isn't sent.
    get change(): MobileBankingChange {
      return {
        status: actionCode(this.action as ActionName),
        primaryAccount: this.asksFor("primary") ? this.primary?.id : undefined,
        secondaryAccount: this.asksFor("secondary") ? this.secondary?.id : undefined,
        newMobileNumber: this.action === "MB" ? this.newMobileNumber : undefined,
      };
    },
    review() {
      // Reads `change` once, so that the review shows the same values that `send` submits.
      const { change } = this;
      const data: RegistrationRequest = { ...change, action: actionLabel(this.action), registration: this.registration.value };
      return dashboard.loadComponent("review-mobile-banking-registration", { data, send: () => changeRegistration(change) });
    },
  });

/**
 * Returns false for a valid number, otherwise the message. The length is checked first, so "48" is
 * reported as too short, not for its first digit.
 */
export function mobileNumberFault(number: string): string | false {
  if (!/^\d{10}$/.test(number)) return nls.mobreg.mobileNoVal2;
  return !/^[5-9]/.test(number) && nls.mobreg.mobileNoVal1;
}
