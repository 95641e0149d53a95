import { getValidator, type Rule } from "@/base-models/validations";
import { nls } from "@/resources/nls/trade-finance-errors";

const { swiftX, swiftXNewLine, swiftY, swiftZ, swiftZNewLine } = nls.common;

/** The characters that can travel by SWIFT, from the fewest to the most: `<TextField validator={swift.X} … />`. */
export const swift = {
  X: getValidator("SWIFT_X", swiftX),
  Y: getValidator("SWIFT_Y", swiftY),
  Z: getValidator("SWIFT_Z", swiftZ),
  /** Of texts in several lines. */
  linesX: getValidator("SWIFT_X", swiftXNewLine),
  linesZ: getValidator("SWIFT_Z", swiftZNewLine),
  /** A set's rule for a field with a message of its own, which comes first. Set X is for one line, Z for several. */
  of: (set: "X" | "Z", message: string) => getValidator(`SWIFT_${set}`, `${message}. ${set === "X" ? swiftX : swiftZNewLine}`),
};

/** Names and addresses: letters, digits and a few signs. `messageDetail` says which, and of what. */
export const plain = (messageDetail: string): Rule[] => [{ type: "regExp", options: { pattern: "[A-Za-z0-9&,/\\- ]*", messageDetail } }];
