import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { CardGrid } from "@/framework/elements/api/display/card";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchProductGroups, type ProductType } from "../catalogue";
import { nls } from "../catalogue.texts";

const headings: Record<string, string> = nls.productGroupsHeader;

const productGroups = ({ params: { productType }, dashboard }: ComponentParams<{ productType: ProductType }>) =>
  viewModel({
    filteredProducts: reading(() => fetchProductGroups(productType)),
    opened() {
      const { productClass, productType: type } = productType;
      dashboard.headerName = headings[[productClass, type].filter(Boolean).join("_")] ?? nls.products;
      this.filteredProducts.read();
    },
  });

/** The products of one kind. */
export default screen(productGroups, (vm) => (
  <CardGrid>
    <Loaded reading={vm.filteredProducts}>
      {(groups) =>
        groups.length ? groups.map((data) => <Component key={data.id} name="product-groups-card" params={{ data }} />) : <p>{nls.none}</p>
      }
    </Loaded>
  </CardGrid>
));
