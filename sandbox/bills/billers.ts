/*
 * Serves the catalogue of billers with their categories, areas and plans, and lets users of the
 * ADMIN segment maintain categories and billers. The routes share the arrays of categories,
 * billers and areas and change them in place. Billers hold a copy of their category's name, so
 * renaming a category also updates the billers in it. Saving a biller passes through kept, which
 * can add an area as a side effect. Deletion is refused while something still refers to the entry:
 * billers for a category, customers' registrations for a biller.
 */
import { contents } from "../data/contents";
import { currencies } from "../data/forex";
import type { User } from "../data/users";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { areas, type Biller, billers, type Category, categories, plans } from "./data/billers";
import { registeredBillers } from "./data/registered-billers";

/**
 * A biller with several places in the same category is counted once. The count, the filter of
 * areas and the check before a deletion all rely on this.
 */
const billersIn = (categoryId: string) =>
  billers.filter(({ areaCategoryDetails }) => areaCategoryDetails.some((place) => place.categoryId === categoryId));

/** A category with the key of its icon. */
const toCategory = ({ icon, ...category }: Category) => ({
  ...category,
  logo: { value: icon },
  billerCount: billersIn(category.id).length,
});

/** A category as the list returns it. Staff also get the icon itself, not only its key. */
function listed(category: Category, { segment }: User) {
  // The icon of a category is the ID of a content entry. If there is no such entry, staff get the
  // key with an undefined value.
  const picture = contents.find(({ contentId }) => contentId.value === category.icon);
  // The key changes places here: customers find it in logo.value, staff in logo.id, where
  // logo.value holds the content instead.
  return segment === "ADMIN" ? { ...toCategory(category), logo: { id: category.icon, value: picture?.content } } : toCategory(category);
}

/** A category as it's returned after a change, without its priority. */
const changed = (category: Category) => ({ category: { ...toCategory(category), priority: undefined } });

const pictureShape = { "value?": "text", "displayValue?": "text" } as const;

/**
 * Everything is optional because the same shape serves a change of priority alone and a full
 * change. checkName insists on the name where one is needed. The count in the answer is computed
 * afresh, not taken from the request.
 */
const categoryShape = {
  "id?": "text",
  "name?": "text",
  "priority?": "number",
  "logo?": pictureShape,
  "billerCount?": "number",
  "priorityUpdateFlag?": "flag",
} as const;

/**
 * The ID leaves the category itself out of the comparison, so it can keep its name or change only
 * its case. Without an ID, as for a new category, all are compared.
 */
function checkName(name: string | undefined, id?: string): string {
  if (!name) refuse("PERN_CAT_0001", "A category needs a name.");
  // Case is ignored, so "Water" and "water" count as the same name.
  if (categories.some((other) => other.id !== id && other.name.toLowerCase() === name.toLowerCase()))
    refuse("PERN_CAT_0002", "A category with this name already exists.");
  return name;
}

/**
 * Shared by creating and updating a biller. Each route adds its own field: the type when creating,
 * the ID when updating.
 */
const billerShape = {
  "id?": "text",
  name: "text",
  currency: "text",
  status: oneOf("ACTIVE", "INACTIVE"),
  logo: pictureShape,
  sampleBill: pictureShape,
  specifications: listOf({
    "id?": "text",
    "sequenceId?": "number",
    label: "text",
    required: "flag",
    "maxLength?": "number",
    datatype: oneOf("TEXT", "NUMERIC", "ALPHANUMERIC", "DATE"),
    priority: "number",
  }),
  paymentOptions: {
    partPayment: "flag",
    excessPayment: "flag",
    latePayment: "flag",
    quickBillPayment: "flag",
    quickRecharge: "flag",
    "autoPayBufferDays?": "number",
  },
  paymentMethodsList: listOf({ paymentType: oneOf("CASA", "CREDITCARD", "DEBITCARD") }),
  areaCategoryDetails: listOf({ categoryId: "text", "categoryName?": "text", "operationalAreaId?": "text", areaName: "text" }),
  validationType: oneOf("AUTO", "OFFLINE", "ONLINE"),
  "validationUrl?": "text",
  "accountNumber?": "text",
  address: {
    line1: "text",
    "line2?": "text",
    "line3?": "text",
    city: "text",
    "state?": "text",
    country: "text",
    "zipCode?": "text",
  },
} as const;

/**
 * What both requests have in common. Type and ID are left out because the routes settle them, and
 * areas come by name because kept looks up their IDs.
 */
type Sent = Omit<Biller, "type" | "id" | "logo" | "sampleBill" | "areaCategoryDetails"> & {
  logo?: { value?: string };
  sampleBill?: { value?: string };
  areaCategoryDetails: { categoryId: string; areaName: string }[];
};

/** Checks a biller, and returns it as the bank stores it: with IDs for its areas and new labels. */
function kept(sent: Sent): Omit<Biller, "type" | "id"> {
  // Both ends are included: one and ten labels pass, none and eleven are refused.
  if (!sent.specifications.length || sent.specifications.length > 10) refuse("PERN_BLR_0001", "A biller must have one to ten labels.");
  // A set drops repeats, so the labels A, B, A give a size of 2 against a length of 3. Unlike
  // category names, labels that differ only in case are distinct.
  if (new Set(sent.specifications.map(({ label }) => label)).size < sent.specifications.length)
    refuse("PERN_BLR_0002", "Label is already in use. Please give a different Label.");
  // A picture without a value becomes null, and in an update that null replaces the stored
  // picture.
  const key = (picture?: { value?: string }) => (picture?.value ? { value: picture.value, displayValue: picture.value } : null);
  // The spread comes first so that the fields below override what was sent. A label that arrives
  // with an ID keeps it, which matters because registrations refer to labels by that ID. Category
  // names are taken from the stored category, not from the request.
  return {
    ...sent,
    logo: key(sent.logo),
    sampleBill: key(sent.sampleBill),
    specifications: sent.specifications.map((label) => ({ ...label, id: label.id ?? digits(6), maxLength: label.maxLength ?? null })),
    paymentOptions: { ...sent.paymentOptions, autoPayBufferDays: sent.paymentOptions.autoPayBufferDays ?? null },
    areaCategoryDetails: sent.areaCategoryDetails.map(({ categoryId, areaName }) => ({
      categoryId,
      categoryName: findOrRefuse(categories, categoryId).name,
      operationalAreaId: areaNamed(areaName),
      areaName,
    })),
  };
}

function areaNamed(areaName: string): string {
  // The name must match exactly, but it may be an area's own name, its city or its country. The
  // first match wins.
  const listed = areas.find((area) => [area.areaName, area.city, area.country].includes(areaName));
  if (listed) return listed.id;
  // An unknown name creates an area, so the next biller sent with the same name gets the same ID.
  const area = { id: digits(6), areaName };
  areas.push(area);
  return area.id;
}

export default [
  get("categories", ({ user }) => ({
    categoryDTOs: (user.segment === "ADMIN" ? categories.toSorted((a, b) => a.priority - b.priority) : categories).map((one) =>
      listed(one, user),
    ),
  })),
  get("categories/{categoryId}", ({ categoryId }) => ({ category: toCategory(findOrRefuse(categories, categoryId)) })),
  get("operationalareas", ({ query }) => {
    const category = query.get("categoryId");
    // Without a category this stays falsy and all areas are returned. A category without billers
    // gives an empty set, which is truthy, so the result is an empty list.
    const found =
      category && new Set(billersIn(category).flatMap((biller) => biller.areaCategoryDetails.map((place) => place.operationalAreaId)));
    return { operationalAreaDTOs: found ? areas.filter(({ id }) => found.has(id)) : areas };
  }),
  get("operationalareas/{operationalAreaId}", ({ operationalAreaId }) => findOrRefuse(areas, operationalAreaId)),
  get("billers", ({ query }) => ({
    billerDTOs: where(billers, query, {
      billerName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
      categoryId: ({ areaCategoryDetails }, wanted) => areaCategoryDetails.some(({ categoryId }) => categoryId === wanted),
      operationalAreaId: ({ areaCategoryDetails }, wanted) => areaCategoryDetails.some((place) => place.operationalAreaId === wanted),
    }),
  })),
  get("billers/{billerId}", ({ billerId }) => {
    const biller = findOrRefuse(billers, billerId);
    // The name comes from the area itself, falling back to its city and then its country. The
    // places are copied, so the stored biller doesn't change.
    const places = biller.areaCategoryDetails.map((place) => {
      const { areaName, city, country } = findOrRefuse(areas, place.operationalAreaId);
      return { ...place, areaName: areaName ?? city ?? country };
    });
    return { biller: { ...biller, areaCategoryDetails: places } };
  }),
  get("plans", ({ query }) => ({
    planDTOs: plans.filter(({ billerId }) => billerId === query.get("billerID")).map(({ billerId, ...plan }) => plan),
  })),
  get("billers/currencies", {
    currencyList: currencies,
  }),
  enumeration("billerPaymentMethods", [
    { code: "DEBITCARD", description: "Debit Card" },
    { code: "CREDITCARD", description: "Credit Card" },
    { code: "CASA", description: "Current and Savings Account" },
  ]),

  by(
    ["ADMIN"],
    [
      task("EB_M_CAT", "Biller Category Maintenance", [
        post("categories", categoryShape, ({ body }) => {
          // The 0 covers an empty list, where Math.max would otherwise give -Infinity. With
          // priorities 1, 2 and 5 the new category gets 6, and the first one ever gets 1.
          const priority = Math.max(0, ...categories.map((one) => one.priority)) + 1;
          const category: Category = { id: digits(6), name: checkName(body.name), priority, icon: body.logo?.value };
          categories.push(category);
          return changed(category);
        }),
        put("categories/{categoryId}", categoryShape, ({ categoryId, body }) => {
          const category = findOrRefuse(categories, categoryId);
          // With this flag only the priority changes, and a name or icon in the same request is
          // ignored.
          if (body.priorityUpdateFlag) category.priority = body.priority!;
          else {
            // The name is checked before anything is assigned, so a refusal leaves the category
            // and its billers as they were.
            const categoryName = checkName(body.name, categoryId);
            Object.assign(category, { name: categoryName, icon: body.logo?.value ?? category.icon });
            // Each place of a biller stores the category's name, and automatic payments copy it
            // from there, so it has to follow the new name.
            for (const place of billers.flatMap(({ areaCategoryDetails }) => areaCategoryDetails))
              if (place.categoryId === categoryId) place.categoryName = categoryName;
          }
          return changed(category);
        }),
      ]),
      task(
        "EB_M_CATD",
        "Delete Category",
        remove("categories/{categoryId}", ({ categoryId }) => {
          if (billersIn(categoryId).length)
            refuse("PERN_CAT_0003", "Please remap all the billers currently mapped to the category before deletion");
          discard(categories, categoryId);
        }),
      ),
      task("EB_M_BLR", "Biller Onboarding", [
        post("billers", { ...billerShape, type: oneOf("PRESENTMENT", "PAYMENT", "PRESENTMENT_PAYMENT", "RECHARGE") }, ({ body }) => {
          // kept runs before the push, so a refused biller never enters the list.
          const biller: Biller = { ...kept(body as Sent), type: body.type, id: digits(6) };
          billers.push(biller);
          return { biller };
        }),
        put("billers/{billerId}", { ...billerShape, id: "text" }, ({ billerId, body }) => {
          // The ID in the body is set aside so that it can't overwrite the stored one. The path
          // decides which biller changes.
          const { id, ...change } = body;
          // Assigning to the stored object keeps its place in the list as well as its ID and type,
          // neither of which kept returns.
          return { biller: Object.assign(findOrRefuse(billers, billerId), kept(change as Sent)) };
        }),
      ]),
      task(
        "EB_M_BLRD",
        "Delete Biller",
        remove("billers/{billerId}", ({ billerId }) => {
          // A registration by any customer counts, whatever its status. The customers' list looks
          // up each registration's biller and would be refused if that biller were gone.
          if (registeredBillers.some((one) => one.billerId === billerId))
            refuse("PERN_BLR_0003", "Customers have added this biller. Make it inactive instead.");
          discard(billers, billerId);
        }),
      ),
    ],
  ),
];
