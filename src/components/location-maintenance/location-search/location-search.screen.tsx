/*
 * Searches for ATMs and branches, and leads on to opening or creating one. The fields edit one
 * observable object of criteria, which the search page uses for searchLocations. A chosen result
 * is passed on by ID and type alone, and location-read fetches the record itself.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { joinTexts } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { fetchCountryList } from "@/framework/elements/api/places/countries";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../locations.texts";
import { type LocationCriteria, searchLocations } from "../model";

/**
 * The cast gives the empty array its element type. No types at all search both kinds at locator,
 * just as ticking both does; BRANCH alone goes to locator/branches.
 */
const locationSearch = () =>
  viewModel({
    criteria: observable({ countryRegion: "", city: "", id: "", types: [] } as LocationCriteria),
    countries: reading(fetchCountryList),
    found: reading(searchLocations),
  });

/**
 * Clear empties the text criteria and the country but keeps the ticked types, because blank takes
 * them from the current criteria. The slice gives it a plain copy instead of the observable array
 * itself.
 */
export default screen(
  locationSearch,
  ({ criteria, countries, found }, dashboard) => (
    <SearchPage
      criteria={criteria}
      blank={{ countryRegion: "", city: "", id: "", types: criteria.types.slice() }}
      results={found}
      creates="location-add"
      label={nls.details}
      cancels
      empty={nls.noRecord}
      onOpen={({ id, type }) => dashboard.loadComponent("location-read", { id, type })}
      columns={[
        { key: "id", label: nls.id },
        { key: "name", label: nls.name },
        {
          key: "postalAddress",
          label: nls.address,
          // The record holds a country code, which is shown as a name, as in 12 Station Road,
          // Pune, India. An empty code skips the lookup.
          value: ({ postalAddress: { line1, line2, city, country } }) => joinTexts([line1, line2, city, country && countryName(country)]),
        },
      ]}
    >
      <SelectField label={nls.country} options={countries} {...field(criteria, "countryRegion")} />
      <TextField label={nls.city} {...field(criteria, "city")} />
      <TextField label={nls.id} {...field(criteria, "id")} />
      <CheckboxGroup label={nls.type} options={optionsOf(nls.types)} {...field(criteria, "types")} />
    </SearchPage>
  ),
  { heading: nls.header, reads: "countries" },
);
