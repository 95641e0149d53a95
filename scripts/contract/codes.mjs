import { SyntaxKind } from "typescript/ast";
import { placeOf } from "./calls.mjs";

/** @import { Checker, Program, Symbol } from "typescript/sync" */

/**
 * Finds codes that the app compares the bank's responses with, though the member's type allows any text. Readers of the types couldn't know
 * these codes.
 * @param {Program} program
 * @param {Checker} checker
 * @param {ReadonlySet<string>} plain places of the members whose types allow any text
 */
export function unsaidCodes(program, checker, plain) {
  return program.getSourceFileNames().flatMap((file) => {
    if (!/\/src\/(?!test\/|.*\.(test|gallery|d)\.)/.test(file)) return [];
    const compared = [...(program.getSourceFile(file)?.text.matchAll(/(\w+)!? [!=]== ("[^"]+")/g) ?? [])];
    const positions = compared.map(({ index }) => index);
    return checker.getSymbolAtPosition(file, positions).flatMap((symbol, at) => {
      const member = memberOf(symbol);
      const isOfList = member?.path.endsWith("/enumeration.ts"); // for these, the sandbox's codes are examples
      return member && !isOfList && plain.has(placeOf(member))
        ? `${file}: the type of \`${compared[at]?.[1]}\` has to say ${compared[at]?.[2]}.`
        : [];
    });
  });

  /** The member of a record that is read, even if it was destructured. @param {Symbol | undefined} symbol */
  function memberOf(symbol) {
    const own = symbol?.declarations[0];
    if (own?.kind !== SyntaxKind.BindingElement) return own;
    const taken = /** @type {any} */ (own.resolve());
    const record = checker.getNonNullableType(checker.getTypeAtLocation(taken.parent));
    return checker.getPropertyOfType(record, (taken.propertyName ?? taken.name).text)?.declarations[0];
  }
}
