/** What a bank asks of the passwords of some of its users. An empty count or limit asks for nothing. */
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
  /** The longest run such as "abc" or "123". */
  nbrSuccessiveChars?: number | null;
  /** The longest run such as "aaa". */
  nbrRepeatChars?: number | null;
  excludedDictWords?: string[] | null;
  /** Only the bank can check this. */
  pwdHistorySize?: number | null;
  personalDetExclude?: string[] | null;
}

/** The details of a user, some in all the ways in which they are written, by the code under which policies exclude them. */
export type PersonalDetails = { [code: string]: string | string[] | undefined };

const plain = (text: string) => text.toLowerCase().replace(/[-./ ]/g, "");

/**
 * Whether a password holds a detail that mustn't be in it; undefined if only the bank can say: it may hold one that isn't known here, and an initial
 * or a name of two letters stands in many a word by chance.
 */
export function holdsDetail(password: string, { personalDetExclude }: PasswordPolicy, details: PersonalDetails): boolean | undefined {
  const excluded = (personalDetExclude ?? []).flatMap((code) => details[code]);
  const contained = excluded.filter((one) => one && plain(password).includes(plain(one)));
  if (contained.some((one) => plain(one!).length > 2)) return true;
  return contained.length || excluded.includes(undefined) ? undefined : false;
}

const count = (password: string, kind: RegExp) => password.match(kind)?.length ?? 0;

const breaks = (found: number, allowed: boolean, least: number | null | undefined) => (found > 0 && !allowed) || found < (least ?? 0);

/** Whether more characters than the limit follow each other, each with a code that is `step` above the last. */
function runs(password: string, step: number, limit: number | null | undefined): boolean {
  const codes = Array.from(password, (character) => character.codePointAt(0)!);
  let run = 0;
  return codes.some((code, at) => {
    run = at && code - codes[at - 1]! === step ? run + 1 : 0;
    return !!limit && run >= limit;
  });
}

/** Whether a password breaks a rule, by the rule's name. */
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

/** The rules that a password breaks, of those that can be checked here. */
export const brokenPasswordRules = (password: string, policy: PasswordPolicy): PasswordRule[] =>
  (Object.keys(checks) as PasswordRule[]).filter((rule) => checks[rule](password, policy));

export function strengthOf(broken: readonly (PasswordRule | "personal")[]): "weak" | "medium" | "excellent" {
  if (!broken.length) return "excellent";
  const isWeak = broken.some((rule) => ["length", "upper", "lower"].includes(rule));
  return isWeak || (broken.includes("numbers") && broken.includes("special")) ? "weak" : "medium";
}
