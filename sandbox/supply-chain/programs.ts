/*
 * Serves the routes for supply chain programs and for the counterparties that take part in them.
 * Reading starts from programsOf or programOf, which leave out what the user can't see; toProgram
 * then makes the party's view, which is cut down for lists or filled with invoices for a single
 * program. Creating and changing share checked, which returns a whole record for the route to add
 * or to copy over the stored one. A counterparty has to be onboarded before a program can name it
 * as a spoke, and its new ID is what the program then refers to.
 */
import type {
  ListedSupplyProgram,
  NewCounterparty,
  Spoke,
  SupplyProgram,
  SupplyProgramDocument,
  SupplyProgramEntry,
} from "@/records/supply-chain";
import { contents } from "../data/contents";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { enumeration } from "../server/lookup";
import { pick, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf, recordOf } from "../server/shape";
import { associated, counterparties, counterpartiesOf, nameOf } from "./data/counterparties";
import { between, invoiceStatuses, isOpen, paymentStatuses, toInvoice } from "./data/invoices";
import {
  checkTask,
  hasBegun,
  isActive,
  othersIn,
  placeIn,
  programOf,
  programs,
  programsOf,
  programTypes,
  type StoredProgram,
  spokeOf,
  toProgram,
  typeOf,
  usualTerms,
} from "./data/programs";

const partyOf = (user: User) => user.party.id.value;

/**
 * Makes the counting function that toProgram calls for each row. The anchor's open invoices are
 * counted with the spoke of that row. For a spoke the other side is the anchor, whatever ID is
 * passed.
 */
const open = (program: StoredProgram, partyId: string) => (spokeId: string) =>
  between(program.programCode, partyId, program.anchorId === partyId ? spokeId : program.anchorId).filter(isOpen).length;

const isTrue = (value: string | null) => value === "true";

/** A program as it's returned in lists, without its terms. */
const listed = (program: ListedSupplyProgram): SupplyProgramEntry => ({
  ...pick(program, "programCode", "programName", "productCode", "programStatusCode", "programStatus", "viewer", "relation", "role"),
  ScfTmProgramSpokeMasterDTO: program.ScfTmProgramSpokeMasterDTO.map((spoke) => pick(spoke, "relation", "role", "outstandingInvoicesNo")),
});

/** A program, followed by its changed version if the bank's staff still have to look at a change. */
function entryOf(program: StoredProgram, partyId: string) {
  // Both versions share this count, as a pending change doesn't touch invoices.
  const count = open(program, partyId);
  const present = listed(toProgram(program, partyId, count));
  if (!program.pending) return { details: [present] };
  // The status is passed explicitly, because toProgram would otherwise work out ACTIVE or CLOSED
  // from the dates. A pending change holds just expiresOn, which listed leaves out, so the two
  // entries differ in their status alone.
  return { details: [present, listed(toProgram({ ...program, ...program.pending }, partyId, count, "UNAUTHORIZED"))] };
}

/** A program with the invoices of each of its parties. */
function detailed(program: StoredProgram, partyId: string) {
  // For a spoke, toProgram has already removed the rows of the other spokes, so their invoices
  // aren't looked up below.
  const { ScfTmProgramSpokeMasterDTO: spokes, ...rest } = toProgram(program, partyId, open(program, partyId));
  const withInvoices = spokes.map((spoke) => ({
    ...spoke,
    invoiceList: between(program.programCode, partyId, rest.viewer ? program.anchorId : spoke.spokeId!).map((one) => toInvoice(one)),
  }));
  // The grace period is the same for every program and isn't stored.
  return { ...rest, anchorName: nameOf(program.anchorId), graceDays: 5, ScfTmProgramSpokeMasterDTO: withInvoices };
}

/** Finds a file that a user of the company has uploaded. Refused if there is none. */
function documentOf(user: User, id: string): SupplyProgramDocument {
  // The owner has to match too, so the ID of another company's file is treated as missing.
  const content = contents.find(({ contentId, owner }) => contentId.value === id && owner === partyOf(user));
  if (!content) refuse("PERN_SCF_0025", "This file is missing. Please upload it again.");
  return { contentId: content.contentId, fileName: content.title };
}

/**
 * Names just the basic fields. The spokes, files and acceptance settings may be absent, and
 * checked deals with that.
 */
const sent = recordOf<SupplyProgram>("programName", "programCode", "productCode", "effectiveFrom", "expiresOn");

/** Checks a program that a company creates or changes, and returns it with the terms that the bank sets. */
function checked(user: User, body: SupplyProgram, stored?: StoredProgram): Omit<StoredProgram, "keyId"> {
  const { programName, programCode, productCode, effectiveFrom, expiresOn, autoAcceptanceApplicable, autoAcceptanceDays } = body;
  // Refuses an unknown product code before the other checks. The description in the request must
  // then match this one.
  const { productDescription } = typeOf(body);
  if (body.anchorId !== partyOf(user)) refuse("PERN_SCF_0029", "Your company must be the anchor of its programs.");
  if (body.productDescription !== productDescription) refuse("PERN_SCF_0009", "The name doesn't match the program's type.");
  // Three to twenty letters, digits or underscores, so PRG1001 passes and PRG-1 doesn't.
  if (!/^\w{3,20}$/.test(programCode!)) refuse("PERN_SCF_0012", "Please enter a valid Program Code");
  // Stricter than isActive: a program that is saved must end tomorrow or later, although a stored
  // one stays active throughout its last day.
  if (expiresOn! <= today()) refuse("PERN_SCF_0013", "'Program Validity To' date should be a future date.");
  // The start is compared with the end and not with today, so a program may begin in the past.
  if (expiresOn! <= effectiveFrom!) refuse("PERN_SCF_0014", "The program can't end before it begins.");
  // A missing value becomes 0 or NaN, and the check below refuses both when automatic acceptance
  // is on. When it's off, the number is ignored and stored as null.
  const days = Number(autoAcceptanceDays);
  if (autoAcceptanceApplicable && !(Number.isInteger(days) && days > 0))
    refuse("PERN_SCF_0015", "After how many days are invoices accepted automatically?");
  const own = counterpartiesOf(partyOf(user), "A").map(({ nonCustomerId }) => nonCustomerId);
  // Rows without an ID vanish and repeated ones merge: NC000201, null and NC000201 leave one
  // spoke.
  const wanted = [...new Set((body.ScfTmProgramSpokeMasterDTO ?? []).flatMap(({ spokeId }) => spokeId ?? []))];
  if (!wanted.length) refuse("PERN_SCF_0016", "At least One Spoke is mandatory for Program Creation");
  for (const spokeId of wanted)
    if (!own.includes(spokeId)) refuse("PERN_SCF_0017", say`You haven't onboarded the counterparty "${spokeId}".`);
  const spokes = stored?.ScfTmProgramSpokeMasterDTO ?? [];
  // A spoke that the request leaves out is removed, which is refused while it has open invoices
  // with the anchor. A new program has no stored spokes, so this loop doesn't run and stored isn't
  // touched.
  for (const { spokeId, spokeName } of spokes)
    if (!wanted.includes(spokeId!) && open(stored!, partyOf(user))(spokeId!))
      refuse("PERN_SCF_0018", say`${spokeName} has outstanding invoices in this program.`);
  // A new program has no key yet. The create route picks one and writes it into the spokes.
  const keyId = stored?.keyId ?? "";
  // A spoke that stays keeps its whole record, with its ID and terms. Only a new one is built.
  const spoke = (spokeId: string, at: number): Spoke =>
    spokes.find((one) => one.spokeId === spokeId) ?? spokeOf(spokeId, programCode!, keyId, `${programCode}-${spokes.length + at + 1}`);
  // The order of the spreads matters. Stored values replace the defaults above them, so a changed
  // program keeps its maker and terms, and also its key. The fields after the spread come from the
  // request and replace the stored ones. modNo starts at 1 and goes up by one with each change.
  return {
    makerId: user.userName,
    makerDateStamp: today(),
    checkerId: null,
    checkerDateStamp: null,
    recordStatus: "O",
    authStatus: "A",
    onceAuth: "Y",
    doerRemarks: null,
    approverRemarks: null,
    ...usualTerms,
    ...stored,
    modNo: (stored?.modNo ?? 0) + 1,
    links: (body.links ?? []).map(({ contentId }) => documentOf(user, contentId.value)),
    anchorId: partyOf(user),
    programName: programName!,
    programCode: programCode!,
    productCode,
    productDescription,
    effectiveFrom,
    expiresOn,
    autoAcceptanceApplicable: !!autoAcceptanceApplicable,
    autoAcceptanceDays: autoAcceptanceApplicable ? days : null,
    autoFinanceApplicable: !!body.autoFinanceApplicable,
    ScfTmProgramSpokeMasterDTO: wanted.map(spoke),
  };
}

/**
 * A question mark at the end of a key marks a field that may be left out.
 */
const address = {
  addressLine1: "text",
  "addressLine2?": "text",
  "addressLine3?": "text",
  "addressLine4?": "text",
  "addressType?": "text",
  country: "text",
  city: "text",
  pin: "text",
  "landline?": "text",
  "street?": "text",
} as const;

/**
 * Used twice: the codes are what onboarding accepts as a category, and the pairs are returned as
 * the list to choose from. A new entry therefore appears in both.
 */
const categories = { LARGE: "Large Corporate", MEDIUM: "Medium Enterprise", SMALL: "Small Enterprise", MICRO: "Micro Enterprise" };

export default by(
  ["CORP"],
  [
    get("ext/v1/programTypes", ({ query }) => ({ jsonNode: { data: where(programTypes, query, "productCode") } })),

    get("ext/v1/programs", ({ user, query }) => {
      const party = partyOf(user);
      const found = where(programsOf(user), query, "programName~", "programCode~", "productCode", {
        programType: ({ productCode }, type) => productCode === type,
        // programsOf returns only programs in which the company has a place, so placeIn can't be
        // undefined here.
        role: (program, role) => placeIn(program, party)!.role === role,
        // Matches the parties across from the user's company, so for a spoke this is the anchor.
        spokeId: (program, other) => othersIn(program, party).includes(other),
        // Like buyerId below, this tests that a party takes part, the user's own company included,
        // and not on which side. The role parameter tells the sides apart.
        supplierId: (program, other) => [...othersIn(program, party), party].includes(other),
        buyerId: (program, other) => [...othersIn(program, party), party].includes(other),
      });
      const all = isTrue(query.get("includecloseandunauth"));
      // entryOf returns one entry for each program in the same order, so the index leads back to
      // the stored program in found. PRG1001 has a pending change and so two details. Without
      // includecloseandunauth the slice keeps just the present version.
      return {
        jsonNode: {
          data: found
            .map((program) => entryOf(program, party))
            // Programs that can't be used now are returned without details, unless the query asks for all.
            .map(({ details }, at) =>
              all ? { details } : isActive(found[at]!) && hasBegun(found[at]!) ? { details: details.slice(0, 1) } : {},
            ),
        },
      };
    }),
    get("ext/v1/program?programCode={programCode}", ({ user, programCode }) => ({
      jsonNode: { data: [detailed(programOf(user, programCode), partyOf(user))] },
    })),
    task(
      "SCFP_M_CPM",
      "Create Program",
      post("ext/v1/program", sent, ({ user, body }) => {
        const program = checked(user, body);
        // Looks through the programs of all companies, not just the user's, because programs are
        // found and invoices are matched by this code.
        if (programs.some(({ programCode }) => programCode === program.programCode))
          refuse("PERN_SCF_0019", say`A program "${program.programCode}" already exists.`);
        // One above the highest key: after 7004 comes 7005.
        const keyId = String(Math.max(...programs.map((one) => Number(one.keyId))) + 1);
        // The spokes from checked were built before the key was known, so it's filled in here.
        programs.push({
          ...program,
          keyId,
          ScfTmProgramSpokeMasterDTO: program.ScfTmProgramSpokeMasterDTO.map((spoke) => ({ ...spoke, programMasterId: keyId })),
        });
        return { jsonNode: { keyId, programCode: program.programCode } };
      }),
    ),
    task(
      "SCFP_M_UPM",
      "Modify Program",
      put("ext/v1/program/{keyId}", sent, ({ user, keyId, body }) => {
        // Includes programs in which the company is a spoke. Its users therefore get the 403
        // below, while outsiders get this 404.
        const stored = programsOf(user).find((one) => one.keyId === keyId) ?? refuse("PERN_SCF_0011", "You have no such program.", 404);
        if (stored.anchorId !== partyOf(user)) refuse("PERN_SCF_0021", "Only the anchor can change a program.", 403);
        // Useful only after the check for the anchor, as checkTask lets the users of other parties
        // pass.
        checkTask(user, stored, "SCFP_M_UPM");
        if (!isActive(stored)) refuse("PERN_SCF_0022", "This program is closed.");
        if (stored.pending) refuse("PERN_SCF_0023", "The bank is still processing an earlier change to this program.");
        // Invoices refer to their program by its code, so a new code would cut them off from it.
        if (body.programCode !== stored.programCode) refuse("PERN_SCF_0024", "A program's code can't be changed.");
        // The type decides who is supplier and who is buyer, so a new one could swap the sides of
        // invoices that already exist.
        if (body.productCode !== stored.productCode) refuse("PERN_SCF_0026", "A program's type can't be changed.");
        // checked throws before anything is copied, so a refused change leaves the program whole.
        // Copying into the same object keeps its place in the list.
        Object.assign(stored, checked(user, body, stored));
        return { jsonNode: { keyId, programCode: stored.programCode } };
      }),
    ),

    get("ext/v1/scfApplicationParams?key=NON_CUSTOMER_CATEGORY", {
      jsonNode: { data: Object.entries(categories).map(([code, description]) => ({ code, description })) },
    }),
    get("ext/v1/counterparties", ({ user, query }) => {
      const code = query.get("programCode");
      // Undefined means that no program was asked for and nothing is filtered out. A code that the
      // user can't see is refused.
      const within = code ? othersIn(programOf(user, code), partyOf(user)) : undefined;
      // Lists the kinds of program that the user shares with a party. Two SUPF programs with the
      // same party give "Supplier Finance" once.
      const productsWith = (party: string) => [
        ...new Set(
          programsOf(user).flatMap((program) => (othersIn(program, partyOf(user)).includes(party) ? program.productDescription! : [])),
        ),
      ];
      // An entry marked viewer is matched by the anchors in its requests, and the others by their
      // own ID. That fits othersIn, which gives a spoke its anchor and an anchor its spokes.
      // Products are left out for viewer entries.
      return {
        jsonNode: {
          data: counterpartiesOf(partyOf(user), query.get("for"), isTrue(query.get("includecloseandunauth")))
            .filter(
              ({ nonCustomerId, viewer, ScfTmNcRequestMasterDTO }) =>
                !within ||
                (viewer ? ScfTmNcRequestMasterDTO.some(({ anchorId }) => within.includes(anchorId)) : within.includes(nonCustomerId)),
            )
            .map((entry) => ({
              ...pick(entry, "nonCustomerId", "name", "viewer", "ScfTmNcRequestMasterDTO", "ScfTmNcAddressMasterDTO"),
              ...pick(entry, "phoneNumber", "mobileNumber", "taxRefNo2", "status"),
              products: entry.viewer ? undefined : productsWith(entry.nonCustomerId),
            })),
        },
      };
    }),
    get("ext/v1/counterparty?associatedPartyId={partyId}", ({ user, partyId }) => ({
      jsonNode: { data: [associated(partyOf(user), partyId)] },
    })),
    task(
      "SCFCP_M_OCP",
      "Onboard Counterparty",
      post(
        "ext/v1/counterparty",
        {
          category: oneOf(...(Object.keys(categories) as (keyof typeof categories)[])),
          cif: oneOf("N"),
          countryCode: "text",
          email: "text",
          "faxNumber?": "text",
          "industry?": "text",
          mobileNumber: "text",
          name: "text",
          "phoneNumber?": "text",
          prefferedCommMode: oneOf("Email", "Mobile"),
          registrationNumber: "text",
          "shortName?": "text",
          "taxRefNo1?": "text",
          taxRefNo2: "text",
          ScfTmNcAddressMasterDTO: listOf(address),
        },
        ({ user, body }) => {
          const onboardedBy = partyOf(user);
          // The same registration number is refused only within one company. Another company can
          // onboard it as well and gets an ID of its own for it.
          if (counterparties.some((one) => one.onboardedBy === onboardedBy && one.registrationNumber === body.registrationNumber))
            refuse("PERN_SCF_0002", "You have already onboarded a company with this registration number.");
          // An ID that isn't NC followed by digits counts as 0, so it can't turn the maximum into
          // NaN.
          const last = counterparties.map(({ nonCustomerId }) => Number(/^NC(\d+)$/.exec(nonCustomerId)?.[1] ?? 0));
          // If NC000201 is the highest, the next is 202, padded to six digits as NC000202.
          const nonCustomerId = `NC${String(Math.max(...last) + 1).padStart(6, "0")}`;
          // The ID, the onboarding company and the day come after the body, so they win over
          // fields of the same name in the request.
          counterparties.push({ ...(body as unknown as NewCounterparty), nonCustomerId, onboardedBy, onboardedOn: today() });
          return { jsonNode: { nonCustomerId } };
        },
      ),
    ),
    enumeration("invoiceStatus", invoiceStatuses),
    enumeration("invoicePaymentStatus", paymentStatuses),
  ],
);
