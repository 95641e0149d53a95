/*
 * Asks for a type of user and one of its segments, then opens the view of that segment's factors.
 * Nothing is saved here: both values are only passed on as parameters.
 */
import { observable } from "mobx";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchUserSegments, fetchUserTypes } from "@/records/roles";
import type { UserType } from "@/records/users";
import { nls } from "../authentication.texts";

const { labels } = nls;

const mapping = ({ dashboard }: ComponentParams) => {
  const chosen = observable({ role: "", segment: "" });
  // The segments are fetched for the chosen role, so the second field depends on the first.
  return {
    places: dependentOptions(chosen, { role: fetchUserTypes, segment: ({ role }) => fetchUserSegments(role as UserType) }),
    // Despite its name, `selectedSegmentId` carries the role. The view reads it that way and hands
    // it on as `role`, so both sides must change together.
    save: () =>
      dashboard.loadComponent("view-authentication-maintenance", { selectedSegmentId: chosen.role, selectedEntityValue: chosen.segment }),
  };
};

/** Chooses the segment whose second factors are viewed and set up. */
export default screen(
  mapping,
  ({ places, save }) => (
    <FormPage sendsNothing onSubmit={save}>
      <FormSection>
        <SelectField label={labels.enterpriseRole} required {...places.field("role")} />
        <SelectField label={labels.userSegments} required {...places.field("segment")} />
      </FormSection>
    </FormPage>
  ),
  { heading: nls.headers.authentication },
);
