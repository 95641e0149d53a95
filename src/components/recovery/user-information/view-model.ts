/*
 * Holds the two entries and the bank's answer, and takes the customer on to `reset-password`.
 */
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type Recovery, updatePasswordRequest } from "./model";

export type UserInformation = ReturnType<typeof userInformation>;

export const userInformation = ({ dashboard }: ComponentParams) =>
  viewModel({
    userId: "",
    dateOfBirth: "",
    response: null as Recovery | null,

    async verify() {
      const { userId, dateOfBirth } = this;
      this.response = await updatePasswordRequest({ userId, dateOfBirth });
      // The next page gets this whole view model, so `response` has to be set before. If the
      // request fails, this line isn't reached.
      dashboard.loadComponent("reset-password", {}, this);
    },
  });
