/*
 * Lets files create virtual accounts, structures of them and remitter IDs. A converter turns a
 * record's text fields into the object that the form's functions take. The template passes it to
 * the checking function first and, when the record is carried out, to the one that makes the
 * change. A fault in the conversion or the rules comes back as text, so one bad record doesn't
 * stop the check of the others.
 */
import { day, isDay } from "../../data/dates";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { buildStructure, checkStructure, type SentStructure } from "../../virtual-accounts/data/linking";
import { checkOpening, openVirtual } from "../../virtual-accounts/data/opening";
import { addRemitterId, checkRemitterId } from "../../virtual-accounts/data/remitter-ids";
import type { Fields, Template } from "./template";

/** Creates a template whose records have to follow the same rules as entries in a form. */
function template(sample: Fields, needed: readonly string[], check: (user: User, fields: Fields) => unknown, run: typeof check): Template {
  return {
    sample,
    check(fields, _, user) {
      // Missing fields end the check here, because the converters assert that the needed ones are
      // present. A record without `currency` and `product` gets both faults at once, but no
      // further ones.
      const missing = needed.filter((name) => !fields[name]).map((name) => `${name} is missing`);
      if (missing.length) return missing;
      try {
        check(user, fields);
        return [];
      } catch (error) {
        // Both the converter and the rules throw, so an unknown product and a refused account end
        // up as the same kind of fault.
        return [(error as Error).message];
      }
    },
    run(fields, _, user) {
      // Errors aren't caught here, so the caller has to note them as the record's outcome.
      run(user, fields);
      return undefined;
    },
  };
}

const products = ["REMIT", "EXPENSE", "POOL"] as const;

/**
 * Throws for a product that isn't in `products`. The lookup also narrows the text to one of the
 * three permitted values.
 */
const accountOf = ({ virtualEntityId, virtualAccountNo, virtualAccountName, currency, product, realAccountNo }: Fields) => {
  const known = products.find((one) => one === product);
  if (!known) throw new Error(`product must be one of ${products.join(", ")}`);
  return {
    virtualEntityId: virtualEntityId!,
    virtualAccountNo: virtualAccountNo!,
    virtualAccountName: virtualAccountName!,
    currency: currency!,
    product: known,
    frequency: "monthly" as const,
    realAccountNo,
  };
};

/**
 * Turns a record of a file into a structure. One column contains all accounts: first the header account, then each other one with its
 * parent, e.g. `VA9001008;VA9001009:VA9001008`.
 */
const structureOf = ({ structureCode, structureName, realAccountNo, accounts }: Fields): SentStructure => ({
  structureCode: structureCode!,
  structureDesc: structureName!,
  realAccountNo,
  interestCalcReqd: false,
  accounts: accounts!.split(";").map((link) => {
    // A link without a colon, like that of the header account, leaves `parentAccountNo` undefined.
    const [virtualAccountNo, parentAccountNo] = link.trim().split(":");
    return { virtualAccountNo: virtualAccountNo!, parentAccountNo };
  }),
});

const remitterIdOf = ({ remitterId, remitterIdTo = "", validFrom, validTo }: Fields) => {
  // Dates are tested before the rules for remitter IDs see them. Both are needed fields, so
  // neither is undefined here.
  for (const date of [validFrom, validTo]) if (!isDay(date!)) throw new Error(`"${date}" must be written as 2026-12-31`);
  return { remitterId: remitterId!, remitterIdTo, validFrom: validFrom!, validTo: validTo! };
};

export const virtualTemplates: Record<string, Template> = {
  VIRTUAL_ACCOUNT: template(
    {
      virtualEntityId: "ENT1001",
      virtualAccountNo: "VA9001101",
      virtualAccountName: "Repairs",
      currency: "INR",
      product: "EXPENSE",
      realAccountNo: "100300009001",
    },
    ["virtualEntityId", "virtualAccountNo", "virtualAccountName", "currency", "product"],
    (user, fields) => checkOpening(user, accountOf(fields)),
    (user, fields) => openVirtual(user, accountOf(fields)),
  ),
  VIRTUAL_STRUCTURE: template(
    {
      structureCode: "STR7101",
      structureName: "Expenses",
      realAccountNo: "100300009001",
      accounts: "VA9001008;VA9001009:VA9001008",
    },
    ["structureCode", "structureName", "realAccountNo", "accounts"],
    (user, fields) => checkStructure(user, structureOf(fields)),
    (user, fields) => buildStructure(user, structureOf(fields)),
  ),
  REMITTER_ID: template(
    {
      remitterListId: "RML01",
      remitterListName: "Retailers, North",
      remitterId: "EAST001",
      remitterIdTo: "EAST020",
      validFrom: today(),
      validTo: day(365).slice(0, 10),
    },
    ["remitterListId", "remitterId", "validFrom", "validTo"],
    (user, fields) => checkRemitterId(user, fields.remitterListId!, remitterIdOf(fields)),
    (user, fields) => addRemitterId(user, fields.remitterListId!, remitterIdOf(fields)),
  ),
};
