/*
 * Lets staff search for billers by category, location or name and open one of them. The view model
 * holds the criteria and three readings: categories and areas fill the two selects when the screen
 * opens, while the billers wait for a search. The fields write into the criteria, SearchPage uses
 * them for the billers' reading, and a chosen result leads to the biller's own screen. At least
 * one criterion is needed, or a message is shown instead.
 */
import { Stack } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { areaText } from "@/components/bill-payments/area-text";
import { Help } from "@/framework/elements/api/display/help";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Biller, type BillerCriteria, fetchBillerAreas, fetchBillerCategories, fetchBillers } from "@/records/billers";
import { nls } from "../biller-onboarding.texts";

const { heading, labels, disclaimer, messages } = nls;

/**
 * Builds the state behind the screen. The areas' reading wraps its call in a function without
 * parameters, so no argument given to the reading reaches fetchBillerAreas. In the results, the
 * category comes from the first of a biller's area details, so a biller with two places shows one
 * category, and one without places shows none.
 */
const billerSearch = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable<BillerCriteria>({ categoryId: "", operationalAreaId: "", billerName: "" }),
    categories: reading(fetchBillerCategories),
    areas: reading(() => fetchBillerAreas()),
    billers: reading(fetchBillers),
    // Has to be called as a method of the model, since it reaches the readings through this. On a
    // first visit there are no results yet, so no search is made; after a return with results on
    // screen, the last search is repeated.
    opened() {
      this.categories.read();
      this.areas.read();
      if (this.billers.value) this.billers.retry(); // one of them may just have been changed
    },
    // An arrow function that uses the dashboard from outside and not this, so the view can hand it
    // to SearchPage on its own.
    open: ({ id }: Biller) => dashboard.loadComponent("biller-create", { billerId: id }),
  });

/** The search for billers, for the bank's staff. */
export default screen(
  billerSearch,
  ({ criteria, categories, areas, billers, open }) => (
    <Help topic="biller-search">
      <Stack>
        <PageSection heading={disclaimer.searchNoteHeader}>
          <p>{disclaimer.searchNote}</p>
        </PageSection>
        <SearchPage
          label={labels.listofBillers}
          criteria={criteria}
          results={billers}
          atLeastOne={messages.noSearchInputError}
          creates="biller-create"
          onOpen={open}
          columns={[
            { key: "name", label: labels.billerName },
            { key: "type", label: labels.billerType, options: optionsOf(nls.types) },
            { key: "category", label: labels.billerCategory, value: ({ areaCategoryDetails }) => areaCategoryDetails?.[0]?.categoryName },
            { key: "currency", label: labels.billerCurrency },
            { key: "status", label: labels.billerStatus, options: optionsOf(nls.statuses) },
          ]}
        >
          <SelectField
            label={labels.billerCategory}
            options={optionsFrom(categories, (all) => all.map(({ id, name }) => ({ value: id, label: name })))}
            {...field(criteria, "categoryId")}
          />
          <SelectField
            label={labels.billerLocation}
            options={optionsFrom(areas, (all) => all.map((area) => ({ value: area.id, label: areaText(area) })))}
            {...field(criteria, "operationalAreaId")}
          />
          <TextField label={labels.billerName} {...field(criteria, "billerName")} />
        </SearchPage>
      </Stack>
    </Help>
  ),
  { heading: heading.billerOnboarding },
);
