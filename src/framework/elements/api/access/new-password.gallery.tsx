/*
 * Shows the password field empty, with a broken rule and with a password that fulfils the policy.
 * Each form has its own observable password, so typing in one doesn't change the others.
 */
import { observable } from "mobx";
import type { PasswordPolicy } from "@/records/password-policies";
import { field } from "../fields/field";
import { FormPage } from "../forms/form-page";
import type { Exhibits } from "../gallery/exhibits";
import { NewPassword } from "./new-password";

/**
 * `nbrSpecial` is left out, so special characters are allowed but not required.
 */
const policy = async (): Promise<PasswordPolicy> => ({
  pwdMinLength: 8,
  pwdMaxLength: 20,
  upperAlphaAllowed: true,
  nbrUpperAlpha: 1,
  lowerAlphaAllowed: true,
  nbrLowerAlpha: 1,
  numericAllowed: true,
  specialCharsAllowed: true,
  specialCharAllowed: ["@", "#", "$"],
  nbrSuccessiveChars: 3,
  pwdHistorySize: 3,
  personalDetExclude: ["dob", "firstname", "userid"],
});

const form = (password: string) => (
  <FormPage onSubmit={() => {}}>
    <NewPassword policy={policy} {...field(observable({ password }), "password")} />
  </FormPage>
);

/**
 * "harbour7" has exactly the minimum of 8 characters and lacks only a capital letter.
 */
export default { NewPassword: { Empty: form(""), "Breaking a rule": form("harbour7"), Fulfilled: form("Harbour7") } } satisfies Exhibits;
