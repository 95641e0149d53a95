/*
 * Serves a customer's registered billers in a flat form with at most three numbers, while the
 * store keeps a list of label and value pairs. On the way out relationOf spreads the first three
 * stored values over the flat fields, and on the way in detailsOf pairs the numbers with the
 * biller's labels. Single registrations are found by biller ID plus first number, and only among
 * those registeredBy gives for the user. Adding, changing and deleting run as tasks that share one
 * discriminator.
 */
import type { User } from "../data/users";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { discard, findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";
import { change } from "./data/bill-payments";
import { billers, categories } from "./data/billers";
import { type RegisteredBiller, registeredBillers, registeredBy } from "./data/registered-billers";

/** A registered biller as older screens know it: by up to three of the customer's numbers, which are its first three identifiers. */
function relationOf({ billerId, category, relationshipDetails }: RegisteredBiller) {
  // A registration with fewer than three identifiers leaves the rest undefined, hence the optional
  // access below.
  const [first, second, third] = relationshipDetails;
  return {
    billerId,
    categoryType: categories.find((one) => one.id === category.id)?.name,
    relationshipNumber: first?.value,
    consumerNumber: second?.value,
    accountRelationshipNumber: third?.value,
  };
}

/**
 * The first number is part of the key, so a registration without identifiers is never found here.
 * If several match, the first one wins.
 */
const find = (user: User, billerId: string, number: string) =>
  registeredBy(user).find((registration) => registration.billerId === billerId && registration.relationshipDetails[0]?.value === number) ??
  refuse("PERN_BIL_0001", "You haven't added this biller.", 404);

/**
 * Only the first number is mandatory for each request. Whether the others are needed depends on
 * the biller's labels, which detailsOf checks.
 */
const takes = { relationshipNumber: "text", "consumerNumber?": "text", "accountRelationshipNumber?": "text" } as const;

/** The customer's numbers by the biller's labels. Refused if there are more numbers than labels, or if a required one is missing. */
function detailsOf(billerId: string, sent: { relationshipNumber: string; consumerNumber?: string; accountRelationshipNumber?: string }) {
  const { specifications } = findOrRefuse(billers, billerId);
  // The position decides which label a number belongs to, so this order has to match the order of
  // the specifications.
  const numbers = [sent.relationshipNumber, sent.consumerNumber, sent.accountRelationshipNumber];
  // With two labels, a third number is found at index 2 and reported as number 3. An empty string
  // counts as not sent.
  const surplus = numbers.findIndex((number, index) => number && !specifications[index]);
  if (surplus >= 0) refuse("PERN_BIL_0020", say`This biller has no relationship number ${surplus + 1}.`);
  // Only the first three labels are checked, since the request has room for no more numbers.
  const missing = specifications.slice(0, numbers.length).findIndex(({ required }, index) => required && !numbers[index]);
  if (missing >= 0) refuse("PERN_BIL_0003", say`${specifications[missing]!.label} is missing.`);
  // The surplus check above guarantees a label for each number that is kept, so the index can't
  // miss. Numbers left out get no entry.
  return numbers.flatMap((value, index) => (value ? [{ labelId: specifications[index]!.id, value }] : []));
}

/** The name of a biller that the customer hasn't named yet, e.g. in an approver's list. */
const nameOf = (billerId: string, number: string) => `${findOrRefuse(billers, billerId).name} ${number}`;

const discriminator = "BILLER_MAINTENANCE";
const address = "payments/registeredBillers/{billerId}/relations/{relationshipNumber}";
/** The first number may be changed, so approvers can read both the old and the new one. */
const changed = "payments/registeredBillers/{billerId}/relations/{before}";

/** A registered biller as the list returns it, with the biller's name and the ID that payments refer to. */
const listed = (registration: RegisteredBiller) => ({
  ...relationOf(registration),
  registrationId: registration.id,
  billerDescription: findOrRefuse(billers, registration.billerId).name,
});

/**
 * The list skips registrations without identifiers, because the routes for a single registration
 * need a first number in their address.
 */
export default [
  get("payments/registeredBillers", ({ user }) => ({
    billerDetails: registeredBy(user)
      .filter(({ relationshipDetails }) => relationshipDetails.length)
      .map(listed),
  })),
  get(address, ({ user, billerId, relationshipNumber }) => ({ billerDetails: relationOf(find(user, billerId, relationshipNumber)) })),
  get("payments/billers/{billerId}", ({ billerId }) => ({
    billerCategoryRel: { billerDescription: findOrRefuse(billers, billerId).name },
  })),
  task(
    "EB_M_CBR",
    "Add Biller",
    post("payments/registeredBillers/{billerId}/relations", takes, ({ user, billerId, body }) => {
      const biller = findOrRefuse(billers, billerId);
      const [place] = biller.areaCategoryDetails;
      // The same biller may be added again with another first number. A second entry with the same
      // pair would be out of reach for find, which stops at the first.
      if (registeredBy(user).some((one) => one.billerId === billerId && one.relationshipDetails[0]?.value === body.relationshipNumber))
        refuse("PERN_BIL_0021", "You have already added this biller with this number.");
      // detailsOf runs while this object is built, so refused numbers leave nothing stored. The
      // daily run only considers approved registrations, and with both flags off it pays nothing
      // for this one until one is set.
      const registration: RegisteredBiller = {
        id: digits(8),
        partyId: user.party.id.value,
        createdBy: user.userName,
        registeredOn: now().toISOString(),
        billerId,
        billerNickName: nameOf(billerId, body.relationshipNumber),
        customerName: user.party.personalDetails.fullName,
        category: { id: place!.categoryId },
        location: { id: place!.operationalAreaId },
        billerType: biller.type,
        registrationStatus: "APPROVED",
        autopay: false,
        schedulePayment: false,
        autopayInstructions: { limitAmount: { currency: biller.currency } },
        relationshipDetails: detailsOf(billerId, body),
      };
      registeredBillers.push(registration);
      return { billerDetails: relationOf(registration) };
    }),
    { discriminator, lists: ({ billerId, body }) => ({ creditAccountName: nameOf(billerId, body.relationshipNumber) }) },
  ),
  task(
    "EB_M_UBR",
    "Manage Biller",
    [
      put(changed, takes, ({ user, billerId, before, body }) => {
        // This goes through change instead of a plain assignment, because change also removes the
        // current bill when the customer's number differs and passes the new details on to
        // scheduled payments. The list is replaced as a whole, so an optional number that isn't
        // sent again is dropped.
        change(find(user, billerId, before), { relationshipDetails: detailsOf(billerId, body) });
      }),
      remove(changed, ({ user, billerId, before }) => {
        const registration = find(user, billerId, before);
        if (registration.autopay || registration.schedulePayment)
          refuse("PERN_BIL_0006", "Please close the auto pay/scheduled pay currently set up for this biller before deleting.");
        // Discarding also triggers the check that bill-payments sets up for this list, which
        // refuses while a payment through this registration is pending.
        discard(registeredBillers, registration.id);
      }),
    ],
    { discriminator, lists: ({ billerId, before }) => ({ creditAccountName: nameOf(billerId, before) }) },
  ),
];
