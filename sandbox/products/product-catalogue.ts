/*
 * Serves the product catalogue in two parts: reads that anyone may make, and two updates for
 * administrators. A client goes from types to groups to the offers of a group, and then to the
 * details of one offer. The updates change the shared arrays in place, so the reads return the new
 * values without any further step.
 */
import { findOrRefuse, pick, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, put, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { checkState, dealers, offers, productGroups, productTypes, toldOf } from "./data/product-catalogue";

/**
 * Presents a group's offers as one product whose ID is made from the group's: "PGSAV1" gives
 * "PRSAV1" with three offers. A group without offers, such as "PGAUTO1", gives an empty list of
 * products.
 */
const offersOf = (groupId: string) => {
  // Called only for its refusal, so that an unknown group isn't mistaken for one without offers.
  findOrRefuse(productGroups, groupId);
  const offersList = offers.filter((offer) => offer.groupId === groupId).map(({ offerId, offerName }) => ({ offerId, offerName }));
  return { products: offersList.length ? [{ productId: groupId.replace("PG", "PR"), offersList }] : [] };
};

/**
 * Translates the first member of an offer's details into the product type that clients ask for.
 * These codes differ from the product classes: a deposit is "TD" here but "TERM_DEPOSITS" there.
 */
const kinds = { demandDepositOfferDetails: "CASA", termDepositOfferDetails: "TD", cardOfferDetails: "CC" };

/** The products that can be opened online. Visitors can read them, too. */
const catalogue = by("anyone", [
  get("productTypes", ({ query }) => ({ productTypes: where(productTypes, query, "status") })),
  get("dealers", { listDealers: dealers }),
  get("productClass/{productClass}/productGroups", ({ productClass, query }) => ({
    productGroups: where(
      productGroups.filter((group) => group.allowedProductClassName === productClass),
      query,
      {
        productType: ({ productTypeConstants }, wanted) => productTypeConstants === wanted,
        // Query values are texts, so the boolean is compared as "true" or "false".
        isCollateralRequired: ({ collateralRequired }, wanted) => String(collateralRequired) === wanted,
      },
    ),
  })),
  get("productClass/{productClass}/productTypes/{productType}/states/{state}/validation", ({ productType, state }) => {
    // Refuses a forbidden product, so the answer below is reached only if it's allowed.
    checkState(productType, state);
    return { status: { result: "SUCCESSFUL" } };
  }),
  get("productGroups/{id}", ({ id }) => ({
    productGroup: pick(findOrRefuse(productGroups, id), "allowedProductClassName", "collateralRequired", "maxTerm", "productTypeConstants"),
  })),
  get("productGroups/{id}/offers", ({ id }) => offersOf(id)),
  get("productGroups/{id}/products/{productId}/offers", ({ id }) => offersOf(id)),
  get("offers/{id}", ({ id, query }) => {
    const offer = findOrRefuse(offers, id, "offerId");
    // Relies on the member for the kind of product being the first in `details`.
    const kind = Object.keys(offer.details)[0] as keyof typeof kinds;
    // An offer of another kind, or a request without a type, gives an empty list and not a
    // refusal.
    return { offerDetails: kinds[kind] === query.get("productType") ? [toldOf(offer)] : [] };
  }),
]);

/**
 * Needs at least one character after the slashes and allows no spaces. The scheme must be in lower
 * case.
 */
const isPage = (address: string) => /^https?:\/\/\S+$/.test(address);

/** The parts of the catalogue that staff maintain. */
const maintained = by(
  ["ADMIN"],
  task(
    "OR_M_MNT",
    "Administrative Maintenance Rules",
    [
      put("dealers", { listDealers: listOf({ dealerId: "text", name: "text", url: "text" }) }, ({ body: { listDealers } }) => {
        // A set drops repeated IDs, so it's smaller than the list if any occurs twice.
        if (new Set(listDealers.map(({ dealerId }) => dealerId)).size < listDealers.length)
          refuse("PERN_ORM_0003", "A dealer with this ID already exists.");
        if (!listDealers.every(({ url }) => isPage(url))) refuse("PERN_ORM_0004", "A dealer's URL must begin with http:// or https://.");
        // Replaces the whole list, so a dealer left out of the request is deleted. The array
        // itself must stay the same, because the route that reads the dealers holds a reference to
        // it.
        dealers.splice(0, dealers.length, ...listDealers);
      }),
      put("productTypes", { productTypes: listOf({ id: "text", status: oneOf("ACTIVE", "INACTIVE") }) }, ({ body }) => {
        // Changes the status alone. Types that the request doesn't name keep theirs.
        for (const { id, status } of body.productTypes) findOrRefuse(productTypes, id).status = status;
      }),
    ],
    { single: true },
  ),
);

export default [catalogue, maintained];
