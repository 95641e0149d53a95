/** The rules for the passwords of some users. If a count or limit is empty, there is no such rule. */
export interface PasswordPolicy {
  pwdMinLength: number;
  pwdMaxLength: number;
  upperAlphaAllowed: boolean;
  nbrUpperAlpha?: number | null;
  lowerAlphaAllowed: boolean;
  nbrLowerAlpha?: number | null;
  numericAllowed: boolean;
  nbrNumeric?: number | null;
  specialCharsAllowed: boolean;
  nbrSpecial?: number | null;
  /** Single characters. Blanks and hyphens are allowed anyway. */
  specialCharAllowed?: string[] | null;
  /** The maximum length of sequences such as "abc" or "123". */
  nbrSuccessiveChars?: number | null;
  /** The maximum length of repetitions such as "aaa". */
  nbrRepeatChars?: number | null;
  excludedDictWords?: string[] | null;
  /** Only the bank can check this. */
  pwdHistorySize?: number | null;
  personalDetExclude?: string[] | null;
}

/**
 * The personal details of a user, by the codes that policies use to exclude them. If a detail can be written in several ways, all are
 * listed.
 */
export type PersonalDetails = { [code: string]: string | string[] | undefined };

const plain = (text: string) => text.toLowerCase().replace(/[-./ ]/g, "");

/**
 * True if a password contains a personal detail that the policy excludes, false if not. Undefined if only the bank can decide: the password
 * may contain a detail that isn't known here, and an initial or a name of two letters may occur in it by chance.
 */
export function holdsDetail(password: string, { personalDetExclude }: PasswordPolicy, details: PersonalDetails): boolean | undefined {
  const excluded = (personalDetExclude ?? []).flatMap((code) => details[code]);
  const contained = excluded.filter((one) => one && plain(password).includes(plain(one)));
  if (contained.some((one) => plain(one!).length > 2)) return true;
  return contained.length || excluded.includes(undefined) ? undefined : false;
}

const count = (password: string, kind: RegExp) => password.match(kind)?.length ?? 0;

const breaks = (found: number, allowed: boolean, least: number | null | undefined) => (found > 0 && !allowed) || found < (least ?? 0);

/** True if more characters than the limit follow each other, each with a code that is `step` higher than the previous one. */
function runs(password: string, step: number, limit: number | null | undefined): boolean {
  const codes = Array.from(password, (character) => character.codePointAt(0)!);
  let run = 0;
  return codes.some((code, at) => {
    run = at && code - codes[at - 1]! === step ? run + 1 : 0;
    return !!limit && run >= limit;
  });
}

/** Checks for each rule, by the rule's name. They return true if a password breaks the rule. */
const checks = {
  length: (password, { pwdMinLength, pwdMaxLength }) => !password || password.length < pwdMinLength || password.length > pwdMaxLength,
  upper: (password, policy) => breaks(count(password, /[A-Z]/g), policy.upperAlphaAllowed, policy.nbrUpperAlpha),
  lower: (password, policy) => breaks(count(password, /[a-z]/g), policy.lowerAlphaAllowed, policy.nbrLowerAlpha),
  numbers: (password, policy) => breaks(count(password, /[0-9]/g), policy.numericAllowed, policy.nbrNumeric),
  special(password, policy) {
    const found = password.match(/[^A-Za-z0-9 -]/gu) ?? [];
    const { specialCharAllowed, specialCharsAllowed, nbrSpecial } = policy;
    return breaks(found.length, specialCharsAllowed, nbrSpecial) || found.some((character) => !specialCharAllowed?.includes(character));
  },
  successive: (password, { nbrSuccessiveChars }) => runs(password, 1, nbrSuccessiveChars),
  repeated: (password, { nbrRepeatChars }) => runs(password, 0, nbrRepeatChars),
  common: (password, { excludedDictWords }) => !!excludedDictWords?.includes(password),
} satisfies Record<string, (password: string, policy: PasswordPolicy) => boolean>;

export type PasswordRule = keyof typeof checks;

/** Returns the rules that a password breaks, of those that can be checked here. */
export const brokenPasswordRules = (password: string, policy: PasswordPolicy): PasswordRule[] =>
  (Object.keys(checks) as PasswordRule[]).filter((rule) => checks[rule](password, policy));

export function strengthOf(broken: readonly (PasswordRule | "personal")[]): "weak" | "medium" | "excellent" {
  if (!broken.length) return "excellent";
  const isWeak = broken.some((rule) => ["length", "upper", "lower"].includes(rule));
  return isWeak || (broken.includes("numbers") && broken.includes("special")) ? "weak" : "medium";
}
