/*
 * Lets the user search limit packages and open or create one. The fields write into one observable
 * set of criteria, which SearchPage gets together with the reading that runs searchLimitPackages.
 * Choosing an access point type loads the matching places, and these fill a second field that is
 * shown only for SINGLE and GROUP. A chosen row opens the review screen by the package's ID, while
 * the create action opens the form.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { MoreFields } from "@/framework/elements/api/forms/more-fields";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen, viewModel } from "@/framework/screen";
import { type KeptLimitPackage, type LimitPackageCriteria, searchLimitPackages } from "@/records/limit-packages";
import type { LimitScope } from "@/records/limits";
import { fetchUserTypes } from "@/records/roles";
import { fetchTouchPointGroups, fetchTouchPoints } from "@/records/touch-points";
import { scopes } from "../limit-package/entered";
import { nls } from "../limit-package.texts";

const texts = nls.search;

const limitPackageSearch = () => {
  // An empty string means that a criterion isn't set. choosePlaces() and showMore() put the same
  // value back when they clear something.
  const criteria: LimitPackageCriteria = {
    code: "",
    description: "",
    accessPointGroupType: "",
    accessPointValue: "",
    role: "",
    fromDate: "",
    toDate: "",
  };
  return viewModel({
    criteria: observable(criteria),
    results: reading(searchLimitPackages),
    roles: reading(fetchUserTypes),
    places: reading(async (scope: LimitScope | "") => {
      // Both branches return the same value and label pairs, so one select field can show points
      // or groups. For groups the value is accessPointGroupId, which is what the search then gets
      // as accessPointValue.
      if (scope === "SINGLE") return (await fetchTouchPoints()).map(({ id, description }) => ({ value: id, label: description }));
      if (scope === "GROUP")
        return (await fetchTouchPointGroups()).map((group) => ({ value: group.accessPointGroupId, label: group.description }));
      // GLOBAL and an unset type have no places to choose from, so nothing is fetched for them.
      return [];
    }),
    opened() {
      this.roles.readOnce();
      if (this.results.value) this.results.retry(); // one of them may just have been changed
    },
    hasMore: false,
    /** Clears the criteria that are hidden, so that they don't restrict the search. */
    showMore(shown: boolean) {
      // Opening the section again therefore shows empty fields. A role that was chosen before
      // hiding has to be chosen again.
      if (!shown) Object.assign(this.criteria, { role: "", fromDate: "", toDate: "" });
    },
    // Runs when the access point type changes. The old value has to go first, because the ID of a
    // single point means nothing in the list of groups. With GLOBAL the field for it isn't even
    // shown, so a value left behind would restrict the search unseen.
    choosePlaces(scope: LimitScope | "") {
      this.criteria.accessPointValue = "";
      this.places.read(scope);
    },
  });
};

export default screen(
  limitPackageSearch,
  (vm, dashboard) => (
    <SearchPage
      criteria={vm.criteria}
      results={vm.results}
      onCreate={() => dashboard.loadComponent("limit-package", { action: "CREATE" })}
      cancels
      showLabel
      label={texts.search_result}
      onOpen={({ key }: KeptLimitPackage) => dashboard.loadComponent("review-limit-package", { action: "VIEW", id: key.id })}
      columns={[
        { key: "code", label: texts.code, value: ({ key }) => key.id },
        { key: "description", label: texts.desc },
        { key: "accessPointGroupType", label: texts.access_point, options: scopes },
        { key: "count", label: texts.count, value: ({ targetLimitLinkages }) => (targetLimitLinkages ?? []).length },
        { key: "updatedOn", label: texts.updationDate },
      ]}
    >
      <TextField label={texts.code_search} {...field(vm.criteria, "code")} />
      <TextField label={texts.desc_search} {...field(vm.criteria, "description")} />
      <RadioField
        label={texts.access_point}
        required={false}
        options={scopes}
        {...field(vm.criteria, "accessPointGroupType", vm.choosePlaces)}
      />
      {(vm.criteria.accessPointGroupType === "SINGLE" || vm.criteria.accessPointGroupType === "GROUP") && (
        <SelectField
          label={vm.criteria.accessPointGroupType === "GROUP" ? texts.access_point_group_search : texts.access_point_search}
          options={vm.places}
          {...field(vm.criteria, "accessPointValue")}
        />
      )}
      <MoreFields more={texts.showMoreOptions} less={texts.showLessOptions} {...field(vm, "hasMore", vm.showMore)}>
        <SelectField label={texts.roles} options={vm.roles} {...field(vm.criteria, "role")} />
        <DateRange from={field(vm.criteria, "fromDate")} to={field(vm.criteria, "toDate")} />
      </MoreFields>
    </SearchPage>
  ),
  { heading: nls.pageHeader },
);
