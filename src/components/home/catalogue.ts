/*
 * Reads what the bank sells, from product types down to the groups within a type, and starts the
 * application for a chosen group. The state of residence is shared with the screens that ask for
 * it: it's handed to the application and then cleared.
 */
import { switchPage } from "@/base-models/page";
import { baseService, fetchList } from "@/base-models/service-base";
import { signedInUser } from "@/framework/session/signed-in-user";
import { fetchProductTypes, type ProductGroup, type ProductType } from "@/records/products";
import { residence } from "./residence";

export async function fetchProductTiles(showMessage: boolean): Promise<ProductType[]> {
  const productTypes = await fetchProductTypes({ status: "ACTIVE" }, { showMessage });
  // Sorts a copy in ascending order; types with the same sequence stay in the order in which they
  // were received.
  return productTypes.toSorted((a, b) => a.sequence - b.sequence);
}

export async function fetchProductGroups({
  id,
  productClass,
  productType = "",
  collateralRequired = false,
}: ProductType): Promise<ProductGroup[]> {
  // Picks the query by product class. Only loans are narrowed down by collateral, and term
  // deposits and credit cards need no filter.
  const query = {
    LOANS: { isCollateralRequired: collateralRequired, productType },
    CASA: { productType },
    TERM_DEPOSITS: {},
    CREDIT_CARD: {},
  }[productClass];
  const productGroups: ProductGroup[] = await fetchList(
    "productGroups",
    { url: "productClass/{productClass}/productGroups", query },
    { productClass },
  );
  // In-principle approval is recognised by the type's id alone, as in MORTGAGELOANIPAH1. The mark
  // is put on copies of the groups, and `openApplication` passes it on.
  return id.includes("IPA") ? productGroups.map((group) => ({ ...group, inPrincipleApproval: true })) : productGroups;
}

/** Checks whether a state allows a product. If its law forbids the product, the bank refuses the request. */
export const validateState = ({ productClass, productType = "" }: ProductType, state: string): Promise<unknown> =>
  baseService.fetch(
    { url: "productClass/{productClass}/productTypes/{productType}/states/{state}/validation" },
    { productClass, productType, state },
  );

/**
 * Opens the application for a product. It needs a session, so one is opened for visitors. `dealerId` is the dealer of the car that a loan
 * is for.
 */
export async function openApplication(group: ProductGroup, dealerId?: string): Promise<void> {
  // The session must exist before the page is switched, so this is awaited. A failure here stops
  // the application from opening.
  if (!(await signedInUser())) await baseService.add({ url: "session", repeatable: true, dataType: "text" });
  const { id, description, allowedProductClassName, maxTerm, selectedOfferId, collateralRequired, productTypeConstants } = group;
  // Spreading a false or empty value adds no key, so optional entries are left out entirely
  // instead of being sent empty.
  switchPage({ homeComponent: { component: "product-base", module: "origination", query: { context: "index" } } }, false, {
    productCode: id,
    productDescription: description,
    productClassName: allowedProductClassName,
    productGroupMaxTerm: maxTerm,
    selectedOfferId,
    ...(residence.state && { selectedState: residence.state }),
    ...(allowedProductClassName === "LOANS" && { collateralRequired }),
    ...(productTypeConstants && { productType: productTypeConstants }),
    inPrincipleApproval: group.inPrincipleApproval,
    ...(dealerId && { dealerId }),
  });
  // This must come last, since the state is read for the parameters above. Clearing it means that
  // the next choice of a product doesn't reuse an old answer.
  Object.assign(residence, { state: "", known: false });
}
