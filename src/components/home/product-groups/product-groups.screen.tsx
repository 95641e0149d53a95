/*
 * Lists the products of one type as cards and puts the type's picture behind them. The products
 * and the car dealers are separate readings, both started when the screen opens. If there are
 * dealers as well as products, a further card leads to `search-vehicle` and takes both lists
 * along, so that they needn't be read again there.
 */
import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchCarDealers, type ProductGroup, type ProductType } from "@/records/products";
import { fetchProductGroups } from "../catalogue";
import { nls } from "../catalogue.texts";
import { ProductPicture } from "../product-picture";
import { nls as vehicles } from "../search-vehicle/texts";

/**
 * Typed with plain string keys, because the key is put together at run time: `LOANS_AUTOMOBILE`
 * for a class with a type, or just `LOANS` without one. A key without a heading falls back to
 * `nls.products`.
 */
const headings: Record<string, string> = nls.productGroupsHeader;

const productGroups = ({ params: { productType }, dashboard }: ComponentParams<{ productType: ProductType }>) =>
  viewModel({
    kind: productType.productType ?? productType.productClass,
    heading: headings[[productType.productClass, productType.productType].filter(Boolean).join("_")] ?? nls.products,
    filteredProducts: reading(() => fetchProductGroups(productType)),
    /** The car dealers. They're read only for car loans. */
    dealers: reading(fetchCarDealers),
    // Neither reading is awaited, so the products don't have to wait for the dealers.
    opened() {
      this.filteredProducts.read();
      // For other types the dealers stay unread, and so the card for searching a car isn't shown.
      if (productType.productType === "AUTOMOBILE") this.dealers.read();
    },
    searchVehicle(groups: readonly ProductGroup[]) {
      // The card that leads here needs at least one dealer and one product, so the empty list is
      // just a fallback for the type.
      dashboard.loadComponent("search-vehicle", { dealers: this.dealers.value ?? [], groups });
    },
  });

/** The products of one type. */
export default screen(
  productGroups,
  (vm) => (
    <>
      <CardGrid>
        <Loaded reading={vm.filteredProducts}>
          {(groups) => (
            <>
              {groups.map((data) => (
                <Component key={data.id} name="product-groups-card" params={{ data }} />
              ))}
              {!groups.length && <p>{nls.none}</p>}
              {groups.length > 0 && !!vm.dealers.value?.length && (
                <Card title={vehicles.searchVehicle} linkText={nls.knowMore} onClick={() => vm.searchVehicle(groups)} />
              )}
            </>
          )}
        </Loaded>
      </CardGrid>
      <ProductPicture of={vm.kind} />
    </>
  ),
  { heading: ({ heading }) => heading },
);
