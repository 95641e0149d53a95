import { one, where } from "../server/records";
import { by, get } from "../server/resource";
import { offers, productGroups, productTypes } from "./data/product-catalogue";

const offersOf = (groupId: string) => {
  one(productGroups, groupId);
  const offersList = offers.filter((offer) => offer.groupId === groupId).map(({ offerId, offerName }) => ({ offerId, offerName }));
  return { products: offersList.length ? [{ productId: groupId.replace("PG", "PR"), offersList }] : [] };
};

const kinds = { demandDepositOfferDetails: "CASA", termDepositOfferDetails: "TD", cardOfferDetails: "CC" };

/** What can be opened online, for visitors too. */
export default by("anyone", [
  get("productTypes", ({ query }) => ({ productTypes: where(productTypes, query, "status") })),
  get("dealers", { listDealers: [{ id: "DL01", name: "Pune Motors", city: "Pune" }] }),
  get("productClass/{productClass}/productGroups", ({ productClass, query }) => ({
    productGroups: where(
      productGroups.filter((group) => group.allowedProductClassName === productClass),
      query,
      {
        productType: ({ productTypeConstants }, wanted) => productTypeConstants === wanted,
        isCollateralRequired: ({ collateralRequired }, wanted) => String(collateralRequired) === wanted,
      },
    ),
  })),
  get("productGroups/{id}/offers", ({ id }) => offersOf(id)),
  get("productGroups/{id}/products/{productId}/offers", ({ id }) => offersOf(id)),
  get("offers/{id}", ({ id, query }) => {
    const { details } = one(offers, id, "offerId");
    const kind = Object.keys(details)[0] as keyof typeof kinds;
    return { offerDetails: kinds[kind] === query.get("productType") ? [{ offerAdditionalDetails: details }] : [] };
  }),
]);
