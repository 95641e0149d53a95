import { SyntaxKind } from "typescript/ast";
import { placeOf } from "./calls.mjs";

/** @import { Checker, Program, Symbol } from "typescript/sync" */

/**
 * Codes by which the app goes, though the type of what the bank tells lets it be any text: whoever reads the types couldn't know them.
 * @param {Program} program
 * @param {Checker} checker
 * @param {ReadonlySet<string>} plain where the members stand that may be any text, as far as their types know
 */
export function unsaidCodes(program, checker, plain) {
  return program.getSourceFileNames().flatMap((file) => {
    if (!/\/src\/(?!test\/|.*\.(test|gallery|d)\.)/.test(file)) return [];
    const compared = [...(program.getSourceFile(file)?.text.matchAll(/(\w+)!? [!=]== ("[^"]+")/g) ?? [])];
    const positions = compared.map(({ index }) => index);
    return checker.getSymbolAtPosition(file, positions).flatMap((symbol, at) => {
      const member = memberOf(symbol);
      const isOfList = member?.path.endsWith("/enumeration.ts"); // of these, the sandbox's are examples
      return member && !isOfList && plain.has(placeOf(member))
        ? `${file}: the type of \`${compared[at]?.[1]}\` has to say ${compared[at]?.[2]}.`
        : [];
    });
  });

  /** The member of a record that is read, also where it was taken out of it. @param {Symbol | undefined} symbol */
  function memberOf(symbol) {
    const own = symbol?.declarations[0];
    if (own?.kind !== SyntaxKind.BindingElement) return own;
    const taken = /** @type {any} */ (own.resolve());
    const record = checker.getNonNullableType(checker.getTypeAtLocation(taken.parent));
    return checker.getPropertyOfType(record, (taken.propertyName ?? taken.name).text)?.declarations[0];
  }
}
