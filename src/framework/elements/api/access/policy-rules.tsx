import { VisuallyHidden } from "@mantine/core";
import { IconCheck, IconPointFilled, IconX } from "@tabler/icons-react";
import { format, joinTexts } from "@/base-models/formatters";
import type { PasswordPolicy, PasswordRule } from "@/records/password-policies";
import { nls } from "@/resources/nls/change-password";
import styles from "./policy-rules.module.css";

const { messages, personalDetails } = nls.changePassword;

/** Returns how many characters of a kind there must be, or that they aren't allowed. Empty if any number will do. */
const need = (allowed: boolean, least: number | null | undefined, text: string, place: string) =>
  allowed ? (least ? format(text, { [place]: least }) : "") : messages.notAllowed;

/** Returns the policy's rules as texts, in the order in which they are shown. Rules that the policy doesn't use are left out. */
function rulesOf(policy: PasswordPolicy): [rule: PasswordRule | "history" | "personal", text: string][] {
  const upper = need(policy.upperAlphaAllowed, policy.nbrUpperAlpha, messages.mandatoryUpper, "nbrUpper");
  const lower = need(policy.lowerAlphaAllowed, policy.nbrLowerAlpha, messages.mandatoryLower, "nbrLower");
  const numbers = need(policy.numericAllowed, policy.nbrNumeric, messages.mandatoryNumber, "nbrNumber");
  const special = need(policy.specialCharsAllowed, policy.nbrSpecial, messages.mandatorySpecialChar, "nbrSpecial");
  const specialCharList = policy.specialCharsAllowed && policy.specialCharAllowed?.join(" ");
  const specialCharlist = specialCharList ? format(messages.specialCharlist, { specialCharList }) : "";
  const { nbrSuccessiveChars, nbrRepeatChars, excludedDictWords, pwdHistorySize } = policy;
  const details = joinTexts((policy.personalDetExclude ?? []).map((code) => personalDetails[code as keyof typeof personalDetails] ?? code));
  const rules: [PasswordRule | "history" | "personal", unknown, string, object][] = [
    ["length", true, messages.showPasswordRule1, policy],
    ["upper", upper, messages.showPasswordRule2, { mandatoryUpper: upper }],
    ["lower", lower, messages.showPasswordRule3, { mandatoryLower: lower }],
    ["numbers", numbers, messages.showPasswordRule5, { mandatoryNumber: numbers }],
    ["special", special || specialCharlist, messages.showPasswordRule7, { mandatorySpecialChar: special, specialCharlist }],
    ["successive", nbrSuccessiveChars, messages.showPasswordRule4, { nbrConsecutive: nbrSuccessiveChars }],
    ["repeated", nbrRepeatChars, messages.showPasswordRule8, { nbrIdentical: nbrRepeatChars }],
    ["common", excludedDictWords?.length, messages.showPasswordRule6, {}],
    ["history", pwdHistorySize, messages.showPasswordRule9, policy],
    ["personal", details, messages.showPasswordRule10, { personalDetExclude: details }],
  ];
  return rules.filter(([, asked]) => asked).map(([rule, , text, values]) => [rule, format(text, values)]);
}

interface Props {
  policy: PasswordPolicy;
  /** The rules that the password breaks. Null if there is nothing to check yet. */
  broken: readonly (PasswordRule | "personal")[] | null;
  /** True if only the bank can check whether the password contains personal details. */
  isPersonalOpen?: boolean;
  /** A rule that isn't part of any policy. Only the bank can check it. */
  further?: string;
}

/** The bank's rules for a password, with a mark at those that are met or broken. Only the bank knows earlier passwords. */
export const PolicyRules = ({ policy, broken, isPersonalOpen, further }: Props) => (
  <ul className={styles.rules}>
    {rulesOf(policy).map(([rule, text]) => {
      const isOpen = !broken || rule === "history" || (rule === "personal" && isPersonalOpen);
      const state = isOpen ? "open" : broken.includes(rule) ? "broken" : "met";
      const Icon = { open: IconPointFilled, broken: IconX, met: IconCheck }[state];
      return (
        <li key={rule} data-state={state}>
          <Icon aria-hidden />
          <span>
            {state !== "open" && <VisuallyHidden>{messages.rules[state]} </VisuallyHidden>}
            {text}
          </span>
        </li>
      );
    })}
    {further && (
      <li data-state="open">
        <IconPointFilled aria-hidden />
        <span>{further}</span>
      </li>
    )}
  </ul>
);
