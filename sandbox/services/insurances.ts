/*
 * Prices health, home, motor, travel and accident policies by simple formulas, and issues accident
 * policies. The premium endpoints work out a base price and pass it to quote, which records a
 * proposal under a new transaction ID and adds the tax. Issuing a policy needs such an ID, so a
 * quote has to come first; the stored proposals connect the two calls. The motor endpoints walk
 * down one nested table, using the codes that the answers before them listed.
 */
import { rounded } from "@/base-models/money";
import { inr } from "../data/amounts";
import { daysBetween } from "../data/dates";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { refuse } from "../server/refusal";
import { get, post, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { stored } from "../server/state";

/** Proposals with the insurer's price, by number. The bank's server signs in to the insurer, so browsers don't need its credentials. */
const proposals = stored(() => new Map<string, { partyId: string; policyNo?: string }>());

/**
 * The result is an amount with its currency, so sums have to read its amount first.
 */
const toPaisa = (amount: number) => inr(rounded(amount, "INR"));

/** The insurer's response to a proposal: the price with tax. The app knows where to pay it. */
function quote(user: User, base: number, fromDate?: string, toDate?: string) {
  const transactionId = digits(12);
  proposals.set(transactionId, { partyId: user.party.id.value });
  // The total adds the rounded base and the rounded tax, so it agrees with the two figures next to
  // it. A base of 7400 gives a tax of 1332 and a total of 8732.
  return {
    transactionId,
    basePremium: toPaisa(base),
    serviceTax: toPaisa(base * 0.18),
    totalPremium: toPaisa(toPaisa(base).amount + toPaisa(base * 0.18).amount),
    fullTermPremium: toPaisa(base),
    fromDate,
    toDate,
  };
}

/** The first and last day of a policy for one year. Refused if it begins in the past. */
function yearFrom(fromDate: string): [string, string] {
  // Both dates are ISO text, so comparing the text compares the days. Today itself is accepted.
  if (fromDate < today()) refuse("PERN_INS_0001", "A policy can't begin in the past.");
  // Parsing, changing and printing all use UTC; mixing in local time could shift the result by a
  // day.
  const end = new Date(`${fromDate}T00:00Z`);
  // The last day is one day before the anniversary: 2025-04-01 gives 2026-03-31. From 2024-02-29
  // the year rolls over to 2025-03-01, and the next step takes it back to 2025-02-28.
  end.setUTCFullYear(end.getUTCFullYear() + 1);
  end.setUTCDate(end.getUTCDate() - 1);
  return [fromDate, end.toISOString().slice(0, 10)];
}

/** Types of vehicles with their makes, models and variants. */
const vehicles: Record<string, Record<string, Record<string, string[]>>> = {
  "22": {
    "Varuna-Motors": { Comet: ["Petrol 1.2", "Diesel 1.5"], Meadow: ["Petrol 1.0"] },
    Kestrel: { City: ["Petrol 1.1", "Electric"] },
  },
  "23": { Gazelle: { "125": ["Drum", "Disc"], "150": ["Disc"] } },
};

/**
 * Numbers the items of a list, or the keys of an object, from 1. A missing list gives no entries,
 * so an unknown code leads to an empty choice and not to a failure. The codes are positions, so
 * inserting a vehicle anywhere but at the end changes the codes after it. Keys that are whole
 * numbers, such as "125", are listed first and in ascending order, wherever they're written.
 */
const entries = (list: readonly string[] | object | undefined = []) =>
  (Array.isArray(list) ? list : Object.keys(list)).map((objectText, at) => ({ objectCode: String(at + 1), objectText }));
/**
 * The reverse of entries: code "2" among the makes of type "22" gives the models of Kestrel. A
 * code that isn't a number or is out of range gives undefined, which a further pick accepts as its
 * record.
 */
const pick = <T>(record: Record<string, T> | undefined, code: string): T | undefined => Object.values(record ?? {})[Number(code) - 1];

/**
 * The kind goes into both keys: "Make" gives bajajMotorVehicleMakeListDTO with
 * listBajajMotorVehicleMakeDTO inside.
 */
const answer = (kind: string, list: object[]) => ({ [`bajajMotorVehicle${kind}ListDTO`]: { [`listBajajMotorVehicle${kind}DTO`]: list } });
/**
 * Each step of choosing a vehicle also needs the codes of the steps before it, so these shapes
 * extend one another.
 */
const type = { vehicleTypeCode: "text" } as const;
const make = { ...type, vehicleMakeCode: "text" } as const;
const model = { ...make, vehicleModelCode: "text" } as const;

/**
 * Counts full years of 365 days, without regard to leap days: 3650 days are 10 years.
 */
const ageOn = (birth: string) => Math.floor(daysBetween(birth, today()) / 365);

/** The person who takes out a policy, the insurer's way to reach them, and the address of the risk. */
const proposer = {
  fullName: "text",
  birthDate: "date",
  "occupation?": "text",
  email: "text",
  "mobile?": "text",
  address: { line1: "text", "line2?": "text", city: "text", "state?": "text", country: "text", "zipCode?": "text" },
} as const;

export default [
  get("cz/v1/parties/otherinfo", { occupation: "Salaried Employee" }),
  post(
    "cz/v1/bajajHealthInsurance/calculatePremium",
    {
      product: oneOf("INDIVIDUAL", "FAMILY"),
      ...proposer,
      sumInsured: "text",
      ambulanceAmt: "text",
      moreThan15: "flag",
      insured: listOf({ name: "text", dob: "date", sex: "text", relation: "text" }),
    },
    ({ user, body: { product, birthDate, sumInsured, insured } }) => {
      // The comparison with 1 is evaluated first, so this compares two booleans: more than one
      // person requires FAMILY, and one or none requires INDIVIDUAL.
      if (insured.length > 1 !== (product === "FAMILY")) refuse("PERN_INS_0007", "The list of insured people doesn't match the product.");
      // The first person counts as 1 and each further one as 0.4, so four people give 2.2.
      const share = 0.6 + insured.length * 0.4;
      // The base is 1% of the sum insured, plus 2% of that for each year of age. For 500000, one
      // person and an age of 40, it's 5000 * 1.8 = 9000.
      return quote(user, (Number(sumInsured) / 100) * (1 + ageOn(birthDate) / 50) * share, ...yearFrom(today()));
    },
  ),
  post(
    "cz/v1/bajajHomeInsurance/calculatePremium",
    {
      product: oneOf("BUILDING", "CONTENTS", "BOTH"),
      ...proposer,
      "building?": "number",
      "contents?": "number",
      builtIn: "number",
      fromDate: "date",
    },
    ({ user, body: { product, building = 0, contents = 0, fromDate } }) => {
      // Each value must be given exactly when the product covers it. A missing value counts as 0,
      // so sending 0 is the same as leaving it out.
      if (!!building !== (product !== "CONTENTS") || !!contents !== (product !== "BUILDING"))
        refuse("PERN_INS_0008", "The values don't match what you want to insure.");
      // A building worth 5000000 adds 4000 and contents worth 500000 add 800, which makes a base
      // of 4800.
      return quote(user, building * 0.0008 + contents * 0.0016, ...yearFrom(fromDate));
    },
  ),
  post("cz/v1/bajajMotorInsurance/vehicleMakes", type, ({ body: { vehicleTypeCode } }) =>
    answer("Make", entries(vehicles[vehicleTypeCode])),
  ),
  post("cz/v1/bajajMotorInsurance/vehicleModels", make, ({ body: { vehicleTypeCode, vehicleMakeCode } }) =>
    answer("Model", entries(pick(vehicles[vehicleTypeCode], vehicleMakeCode))),
  ),
  post("cz/v1/bajajMotorInsurance/vehicleSubTypes", model, ({ body: { vehicleTypeCode, vehicleMakeCode, vehicleModelCode } }) =>
    answer("SubType", entries(pick(pick(vehicles[vehicleTypeCode], vehicleMakeCode), vehicleModelCode))),
  ),
  post("cz/v1/bajajMotorInsurance/vehicleSubTypeDetails", { ...model, vehicleSubTypeCode: "text" }, ({ body }) => {
    const { vehicleTypeCode, vehicleMakeCode, vehicleModelCode, vehicleSubTypeCode } = body;
    const models = pick(vehicles[vehicleTypeCode], vehicleMakeCode);
    // The last level is an array and not an object, so it's indexed directly, again from code "1".
    const variant = pick(models, vehicleModelCode)?.[Number(vehicleSubTypeCode) - 1];
    if (!variant) return refuse("PERN_INS_0002", "The insurer can't find this vehicle.");
    const isCar = vehicleTypeCode === "22";
    // A car's variant holds fuel and litres: "Petrol 1.2" becomes 1200 cc. "Electric" has no
    // litres, so its cc comes to 0 and is returned as undefined.
    const [fuel, litres] = isCar ? variant.split(" ") : ["Petrol"];
    // For the other type, the name of the model is its cc, as in "125". The models can't be
    // missing here, because a variant was found in them.
    const cc = isCar ? Number(litres ?? 0) * 1000 : Number(Object.keys(models!)[Number(vehicleModelCode) - 1]);
    return {
      carryCap: isCar ? 5 : 2,
      fuel,
      segment: isCar ? "Compact" : "Commuter",
      vehicleCode: [vehicleTypeCode, vehicleMakeCode, vehicleModelCode, vehicleSubTypeCode].join(""),
      cc: cc || undefined,
    };
  }),
  post(
    "cz/v1/bajajMotorInsurance/calculatePremium",
    {
      ...proposer,
      ...model,
      vehicleSubTypeCode: "text",
      registrationNo: "text",
      purchaseDate: "date",
      fromDate: "date",
    },
    ({ user, body }) => {
      // The variant only has to exist; the price depends on the type of vehicle alone.
      const variants = pick(pick(vehicles[body.vehicleTypeCode], body.vehicleMakeCode), body.vehicleModelCode);
      if (!variants?.[Number(body.vehicleSubTypeCode) - 1]) refuse("PERN_INS_0002", "The insurer can't find this vehicle.");
      return quote(user, body.vehicleTypeCode === "22" ? 7400 : 1450, ...yearFrom(body.fromDate));
    },
  ),
  post(
    "cz/v1/bajajTravelInsurance/calculatePremium",
    {
      familyFlag: "text",
      "puwFlag?": "text",
      bajajTravelPremiumInputDTO: "record",
      bajajTravelFamilyDetailsListDTO: "record",
    },
    ({ user, body }) => {
      // The cast promises text for each field, but a field may still be missing, which is why all
      // three are tested for presence below.
      const { fromDate, toDate, travelPlan } = body.bajajTravelPremiumInputDTO as Record<string, string>;
      const family = (body.bajajTravelFamilyDetailsListDTO as { listBajajTravelFamilyDetailsDTO: { relation: string }[] })
        .listBajajTravelFamilyDetailsDTO;
      // A family plan has to list the user first, as SELF. Any other plan must come with an empty
      // list.
      if (body.familyFlag === "Y" ? family[0]?.relation !== "SELF" : family.length)
        refuse("PERN_INS_0003", "The list of travellers doesn't match the plan.");
      if (!travelPlan || !fromDate || !toDate || fromDate < today() || toDate < fromDate)
        refuse("PERN_INS_0004", "This trip can't be insured.");
      // The first and the last day both count, so a trip from 1 to 3 May has 3 days.
      const days = 1 + daysBetween(fromDate, toDate);
      // Each listed person counts 0.7, but the factor is at least 1, which also covers the empty
      // list. Four people for 10 days give 45 * 10 * 2.8 = 1260.
      const { basePremium, serviceTax, totalPremium, fullTermPremium } = quote(user, 45 * days * Math.max(1, family.length * 0.7));
      return { bajajTravelPremiumOutDTO: { basePremium, serviceTax, totalPremium, fullTermPremium } };
    },
  ),
  post(
    "cz/v1/tataAccidentInsurance/calculatePremium",
    { product: "text", ...proposer, nominee: "text", relation: "text" },
    ({ user, body: { product } }) => quote(user, Number(product) / 2000, ...yearFrom(today())),
  ),
  task(
    "IN_N_TAP",
    "Personal Accident Cover",
    post("cz/v1/tataAccidentInsurance/issuePolicy", { transactionId: "text" }, ({ user, body: { transactionId } }) => {
      const proposal = proposals.get(transactionId);
      // An unknown ID and another customer's proposal get the same answer, so it doesn't tell
      // whether the ID exists.
      if (proposal?.partyId !== user.party.id.value) return refuse("PERN_INS_0005", "There is no premium for this policy yet.", 404);
      if (proposal.policyNo) refuse("PERN_INS_0006", "This policy has already been issued.");
      const policyNo = `PA${digits(9)}`;
      // The number stays with the proposal, and that's what makes a second attempt to issue it
      // fail.
      proposals.set(transactionId, { ...proposal, policyNo });
      return { policyNo };
    }),
    { approval: false },
  ),
];
