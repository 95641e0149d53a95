/*
 * Lets corporate users list, add, change and delete their company's partners in foreign trade. All
 * companies share one list, and each request first narrows it to the records of the user's
 * company. Additions and changes go through `checked` before the list is touched, and all three
 * kinds of change answer through `taken`.
 */
import { parties } from "../data/parties";
import type { User } from "../data/users";
import { digits } from "../server/digits";
import { findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { recordOf } from "../server/shape";
import { stored } from "../server/state";

/**
 * Serves both as the choice in the dropdown and as the check in `checked`, so a type added here is
 * offered and accepted at once.
 */
const types: Record<string, string> = {
  EDB: "Export Bill Drawee",
  FTB: "Outward Remittance Beneficiary",
  IDB: "Import Bill Supplier",
  LCB: "Letter of Credit Beneficiary",
};

/**
 * The members that the code itself relies on. The others are plain text and differ from record to
 * record.
 */
interface Beneficiary extends Record<string, string> {
  beneId: string;
  beneficiaryType: string;
  /**
   * Decides who sees the record. It's removed from responses.
   */
  companyId: string;
}

const { value: companyId } = parties.company.id;

/**
 * The last partner belongs to another company, so users of the first one don't find 7003.
 */
const partners = stored((): Beneficiary[] => [
  {
    beneId: "7001",
    companyId,
    beneficiaryType: "EDB",
    beneShrtNam: "HUDSON",
    beneNam: "Hudson Home Stores",
    addr1: "200 Mill Avenue",
    countryNam: "US",
    collectionBankNam: "Hudson Bank",
    collectionBankSwift: "HDSNUS33XXX",
    collectionBankAddr1: "1 Wall Square",
  },
  {
    beneId: "7002",
    companyId,
    beneficiaryType: "FTB",
    beneShrtNam: "HIGHLAND",
    beneNam: "Highland Wool",
    addr1: "12 Station Road",
    countryNam: "GB",
    beneAcct: "88120034",
    beneBankNam: "Shepherds Savings",
    flgIntermediaryBank: "S",
    intermediaryBankAddr1: "4 Harbour Street",
    intermediaryBankClearingCod: "062000",
    intermediaryBankSwiftCod: "THMSGB2LXXX",
  },
  {
    beneId: "7003",
    companyId: parties.retailer.id.value,
    beneficiaryType: "FTB",
    beneShrtNam: "SEINE",
    beneNam: "Seine Linen",
    addr1: "8 Rue du Port",
    countryNam: "FR",
    beneAcct: "33010077",
    beneBankNam: "Seine Bank",
    beneSwiftCod: "PARBFRPPXXX",
  },
]);

const toBeneficiary = ({ companyId, ...beneficiary }: Beneficiary) => beneficiary;
/**
 * The result is a new array with the same objects. Changes must therefore be made in `partners`,
 * where `indexOf` finds the object by identity.
 */
const ownOf = ({ party }: User) => partners.filter((one) => one.companyId === party.id.value);
const findOwn = (user: User, beneId: string) => findOrRefuse(ownOf(user), beneId, "beneId");

const takes = recordOf<Record<string, string>>("beneficiaryType", "beneShrtNam", "beneNam", "addr1", "countryNam");

/**
 * A missing type becomes an empty text, which isn't among the types and is refused like an unknown
 * one.
 */
function checked({ beneficiaryType = "", ...given }: Record<string, string>) {
  if (!types[beneficiaryType]) refuse("DMS_0001", "This type of beneficiary doesn't exist.");
  // Checks each filled member with "Swift" in its name, such as `beneSwiftCod`. A code has 8 or 11
  // letters or digits in either case: HDSNUS33 and HDSNUS33XXX pass, HDSNUS33X doesn't. Empty ones
  // pass, and only the first wrong one is reported.
  const wrong = Object.entries(given).find(([name, code]) => /Swift/.test(name) && code && !/^[A-Z0-9]{8}([A-Z0-9]{3})?$/i.test(code));
  if (wrong) refuse("DMS_0002", say`${wrong[1]} isn't a SWIFT code.`);
  return { beneficiaryType, ...given };
}

const taken = (beneficiary: Beneficiary) => ({ fxbeneficiaryDTO: toBeneficiary(beneficiary), refernceNumber: digits(10) });

const settings = { discriminator: "TRADE_FINANCE_MAINTENANCE" };

export default by(
  ["CORP"],
  [
    get("cz/v1/enumerations/dropdown?identifier=DMS_FOR_EX_BENE_TYPE", {
      enumRepresentations: [{ data: Object.entries(types).map(([code, description]) => ({ code, description, value: code })) }],
    }),
    get("cz/v1/dms", { respStr: "/sandbox/portal/FOREX_TRANSACTIONS?from=bank" }),
    get("cz/v1/dms/beneficiary?beneficiaryType={type}", ({ user, type }) => ({
      fxbeneficiaryDTOList: ownOf(user)
        .filter(({ beneficiaryType }) => beneficiaryType === type)
        .map(toBeneficiary),
    })),
    get("cz/v1/dms/beneficiary/{type}/{beneId}", ({ user, type, beneId }) => {
      const beneficiary = findOwn(user, beneId);
      // A type that doesn't match gives an empty answer, while an unknown number is refused by
      // `findOwn`.
      return beneficiary.beneficiaryType === type ? { fxbeneficiaryDTO: toBeneficiary(beneficiary) } : {};
    }),
    task(
      "FX_N_ABN",
      "Add Forex Beneficiary",
      post("cz/v1/dms/beneficiary", takes, ({ user, body }) => {
        // The number and the company come after the body, so that values sent in it can't replace
        // them.
        const beneficiary = { ...checked(body), beneId: digits(4), companyId: user.party.id.value } as Beneficiary;
        partners.push(beneficiary);
        return taken(beneficiary);
      }),
      { ...settings, lists: ({ body }) => ({ creditAccountName: body.beneNam }) },
    ),
    task(
      "FX_N_UBN",
      "Modify Forex Beneficiary",
      put("cz/v1/dms/beneficiary", takes, ({ user, body }) => {
        const beneficiary = findOwn(user, body.beneId ?? "");
        if (body.beneficiaryType !== beneficiary.beneficiaryType) refuse("DMS_0003", "A beneficiary's type can't be changed.");
        // Replaces the whole record: optional members that the body leaves out are gone
        // afterwards. Only the number and the company are carried over.
        const now = { ...checked(body), beneId: beneficiary.beneId, companyId: beneficiary.companyId } as Beneficiary;
        partners.splice(partners.indexOf(beneficiary), 1, now);
        return taken(now);
      }),
      { ...settings, single: "cz/v1/dms/beneficiary/{beneId}" },
    ),
    task(
      "FX_N_DBN",
      "Delete Forex Beneficiary",
      remove("cz/v1/dms/beneficiary/{beneId}", ({ user, beneId }) => {
        const beneficiary = findOwn(user, beneId);
        partners.splice(partners.indexOf(beneficiary), 1);
        // The record is still at hand after its removal, so the answer can show what was deleted.
        return taken(beneficiary);
      }),
      settings,
    ),
  ],
);
