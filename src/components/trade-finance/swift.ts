import { getValidator, type Rule } from "@/base-models/validations";
import { nls as errors } from "@/resources/nls/trade-finance-errors";

const { swiftX, swiftXNewLine, swiftY, swiftZ, swiftZNewLine } = errors.common;

/** Rules for the SWIFT character sets, from the smallest to the largest: `<TextField validator={swift.X} … />`. */
export const swift = {
  X: getValidator("SWIFT_X", swiftX),
  Y: getValidator("SWIFT_Y", swiftY),
  Z: getValidator("SWIFT_Z", swiftZ),
  /** For texts with several lines. */
  linesX: getValidator("SWIFT_X", swiftXNewLine),
  linesZ: getValidator("SWIFT_Z", swiftZNewLine),
  /** Returns the rule for a character set, with a message that begins with the field's own. Set X is for single lines, Z for several. */
  of: (set: "X" | "Z", message: string) => getValidator(`SWIFT_${set}`, `${message}. ${set === "X" ? swiftX : swiftZNewLine}`),
};

/**
 * Returns the rule for names and addresses: letters, digits and a few special characters. `messageDetail` names the field and the allowed
 * characters.
 */
export const plain = (messageDetail: string): Rule[] => [{ type: "regExp", options: { pattern: "[A-Za-z0-9&,/\\- ]*", messageDetail } }];
