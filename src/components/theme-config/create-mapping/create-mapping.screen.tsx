/*
 * Lets an administrator pick a brand and the target that is to get it. The page loads the brands
 * first and shows a text instead of the form when there are none. `MappingTarget` and the select
 * field write into `target` and `choice`, from which `review` builds the data for the next page.
 * Nothing is sent to the bank from here.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Help } from "@/framework/elements/api/display/help";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { MappingTarget } from "@/framework/elements/api/people/mapping-target";
import { newTarget } from "@/framework/elements/api/people/mapping-targets";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchAllBrands } from "@/records/brands";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

/**
 * The target and the chosen brand are separate objects, because `MappingTarget` edits the target
 * as a whole. An empty `brandId` means that no brand is chosen yet, which the required field
 * doesn't accept.
 */
const createMapping = ({ dashboard }: ComponentParams) =>
  viewModel({
    brands: reading(fetchAllBrands),
    target: newTarget(),
    choice: observable({ brandId: "" }),

    review() {
      const { mappedType, mappedValue } = this.target;
      // Spaces around the typed value are dropped, so " saver " is passed on as "saver". The form
      // itself keeps what was typed.
      const data = { brandId: this.choice.brandId, mappedType, mappedValue: mappedValue.trim() };
      return dashboard.loadComponent("review-mapping", { data });
    },
  });

/** Assigns a brand to a user, a party, a segment, a type of user or a business unit. */
export default screen(
  createMapping,
  (vm) => (
    <Help topic="brand-mapping-create">
      <Loaded reading={vm.brands} empty={nls.noBrand}>
        {(brands) => (
          <FormPage submit={generic.common.review} onSubmit={vm.review}>
            <FormSection>
              <MappingTarget target={vm.target} />
              <SelectField
                label={nls.brand}
                placeholder={nls.selectBrand}
                required
                options={brands.map((brand) => ({ value: brand.brandId, label: format(nls.brandChoice, brand) }))}
                {...field(vm.choice, "brandId")}
              />
            </FormSection>
          </FormPage>
        )}
      </Loaded>
    </Help>
  ),
  { heading: nls.heading, reads: "brands" },
);
