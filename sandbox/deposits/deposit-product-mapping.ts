/*
 * Keeps the assignment of deposit products to customer segments, separately for term and recurring
 * deposits. Administrators create an assignment with POST and replace it with PUT, and both write
 * to the shared list that GET reads. Each change raises a version number that the next PUT has to
 * repeat, so two people who edit the same assignment can't overwrite each other unnoticed.
 */
import { segments } from "../data/roles";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";
import { depositProducts, type ProductMapping, productMappings } from "./data/deposit-products";

const body = {
  userSegmentId: "text",
  productType: oneOf("TD", "RD"),
  "version?": "number",
  productIds: listOf({ productId: "text", "minAmount?": "amount", "maxAmount?": "amount" }),
} as const;

/** The products that are assigned to a segment, for term deposits unless another type is given. Undefined if there are none. */
const mappingOf = (segment: string, type: string | null): ProductMapping | undefined =>
  productMappings.find(({ userSegmentId, productType = "TD" }) => userSegmentId === segment && productType === (type || "TD"));

/**
 * Has to run before anything is stored, so that a refused request leaves the assignments as they
 * were.
 */
function check({ productIds }: Shaped<typeof body>): void {
  for (const { productId, minAmount, maxAmount } of productIds) {
    findOrRefuse(depositProducts, productId, "productId");
    // Either limit may be missing, and then there's nothing to compare. Equal limits are accepted.
    if (minAmount && maxAmount && minAmount.amount > maxAmount.amount)
      refuse("PERN_TD_0051", "The minimum amount can't be more than the maximum amount.");
  }
}

export default [
  get("cz/v1/userSegmentProductMap/{category}", ({ category, query }) => {
    const found = mappingOf(category, query.get("productType"));
    // A stored version replaces the 1, which only stands in for assignments that have none yet.
    return { userSegmentProductMapDTO: found && { version: 1, ...found } };
  }),
  by(
    ["ADMIN"],
    task(
      "TD_M_PM",
      "Customer Category to TD Product Mapping",
      [
        post("cz/v1/userSegmentProductMap/{category}", body, ({ category, body }) => {
          if (mappingOf(category, body.productType)) refuse("PERN_TD_0050", "This segment already has products.");
          check(body);
          // The segment in the address wins over the one in the body, and a version that was sent
          // is replaced by 1.
          productMappings.push({ ...body, userSegmentId: category, version: 1 });
        }),
        put("cz/v1/userSegmentProductMap/{category}", body, ({ category, body }) => {
          const kept = mappingOf(category, body.productType) ?? refuse("PERN_COM_0404", "This segment has no products yet.", 404);
          // The same default as in GET, so that the version shown there is accepted here.
          const { version = 1 } = kept;
          // A request without a version is refused, too, as undefined doesn't equal a number.
          if (body.version !== version) refuse("PERN_TD_0052", "Someone else has changed these products. Please open them again.");
          check(body);
          // Changes the stored object in place. If version 3 is stored, the request must bring 3,
          // and 4 is kept.
          Object.assign(kept, body, { userSegmentId: category, version: version + 1 });
        }),
      ],
      { lists: ({ category }) => ({ creditAccountName: segments.find(({ code }) => code === category)?.name }) },
    ),
  ),
];
