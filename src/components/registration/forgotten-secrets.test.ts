/*
 * Checks for eight view models that passwords, PINs and CVVs are emptied when their screen is
 * closed. Each case makes the view model, writes a secret into the members named, calls `closed`
 * and reads the same members again.
 */
import { expect, it } from "vitest";
import { forgotPasswordVerify } from "@/extensions/components/recovery/forgot-password-verify/view-model";
import { userInfoFinal } from "@/extensions/components/recovery/user-info-final/view-model";
import { userInformation } from "@/extensions/components/recovery/user-information/view-model";
import { userCreation as cardCheck } from "@/extensions/components/registration/user-creation/view-model";
import { userCreationFinal } from "@/extensions/components/registration/user-creation-final/view-model";
import type { ComponentParams, Lifecycle } from "@/framework/screen";
import { resetPassword } from "../recovery/reset-password/view-model";
import { userCreation } from "./user-creation/view-model";
import { userCredentials } from "./user-credentials/view-model";

/** The view model of the previous steps. */
const opener = () => ({
  registrationId: "7",
  response: { registrationId: "7" },
  debitCardNo: "",
  identification: { identificationType: "PAN" },
  initiated: {},
  newPassword: "",
});

/**
 * The `never` parameters let factories that expect different parameters and openers share one
 * table.
 */
type Make = (params: ComponentParams<never, never>) => object;

// The function in each row returns the object that holds the secrets. That is mostly the view
// model, but may be its `details` or `card`, or the opener when the password was typed in the
// previous step.
it.each<[string, Make, (vm: never, opener: { newPassword: string }) => object, string[]]>([
  ["the new password after a forgotten one", resetPassword, (vm) => vm, ["newPassword"]],
  ["a new user's password", userCreation, (vm) => vm, ["password"]],
  ["a card's PIN and CVV", userCredentials, (vm: { details: object }) => vm.details, ["debitCardPin", "creditCardCVVNumber"]],
  ["the password that an existing user chooses", userInformation, (vm) => vm, ["newPassword"]],
  ["the password that still has to be confirmed", forgotPasswordVerify, (_, before) => before, ["newPassword"]],
  ["the password that is chosen after entering an account", userInfoFinal, (vm) => vm, ["newPassword"]],
  ["the PIN of an account's debit card", cardCheck, (vm: { card: object }) => vm.card, ["debitCardPin"]],
  ["both passwords of a new customer", userCreationFinal, (vm) => vm, ["newPassword", "newTPin"]],
])("forgets %s when the screen is left", (_, make, holder, members) => {
  // Each case gets its own opener, since one of them writes a password into it.
  const before = opener();
  const vm = make({ params: {}, rootModel: before, dashboard: {} } as ComponentParams<never, never>);
  const typed = holder(vm as never, before) as Record<string, string>;
  // Without a value typed first, a member that starts out empty would pass even if nothing cleared
  // it.
  for (const member of members) typed[member] = "secret";
  // A view model without `closed` isn't an error here, but its secrets stay and the comparison
  // below fails.
  (vm as Lifecycle).closed?.();
  expect(members.map((member) => typed[member])).toEqual(members.map(() => ""));
});
