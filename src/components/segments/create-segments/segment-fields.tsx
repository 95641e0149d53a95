/*
 * Edits a segment in two stages: first its code, name, type of user and status, then, once there
 * is a type, its roles and the limit packages of each business unit. All fields write straight
 * into the `segment` that is passed in. Choosing another type empties roles and limits, which
 * depend on it, and the new `key` mounts `ForUserType` afresh, so that it reads the choices for
 * that type.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { rowsFrom } from "@/base-models/calls/reading";
import { Component, useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { MultiSelectField } from "@/framework/elements/api/fields/multi-select-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchUnitPackages } from "@/records/limit-packages";
import { fetchAllUserTypes, fetchRolesById } from "@/records/roles";
import { type EnteredSegment, isNewSegment } from "../segments";
import { nls } from "../segments.texts";

const texts = nls.SegmentDefinition;

/**
 * The code can be entered only while the segment is new. It takes unaccented letters, digits and
 * underscores, so `GOLD_1` passes and `GOLD 1` doesn't; the check ignores blanks around it. The
 * name may have letters of any script, digits, spaces and a few punctuation marks.
 */
export const SegmentFields = observer(({ segment }: { segment: EnteredSegment }) => {
  const userTypes = useReading(fetchAllUserTypes);
  const { enterpriseRole } = segment;
  return (
    <>
      <FormSection>
        <TextField
          label={texts.SegmentCode}
          required={texts.SegmentCodeError}
          maxLength={20}
          disabled={!isNewSegment(segment)}
          rule={(code) => !/^\w+$/.test(code.trim()) && texts.SegmentCodeError}
          {...field(segment, "code")}
        />
        <TextField
          label={texts.SegmentName}
          required={texts.SegmentNameError}
          maxLength={60}
          rule={(name) => !/^[\p{L}\p{M}\p{Join_C}\p{N} '&.-]+$/u.test(name) && texts.SegmentNameError}
          {...field(segment, "name")}
        />
        <SelectField
          label={texts.UserType}
          required
          options={userTypes}
          {...field(segment, "enterpriseRole", () => Object.assign(segment, { roles: [], limits: {} }))}
        />
        <SwitchField label={texts.SegmentStatus} {...field(segment, "isEnabled")} />
      </FormSection>
      {enterpriseRole && <ForUserType key={enterpriseRole} segment={segment} />}
    </>
  );
});

/** The segment's roles and limits. Which ones are available depends on the type of user. */
const ForUserType = observer(({ segment }: { segment: EnteredSegment }) => {
  // Without a profile there are no units, and so no limits to choose.
  const { accessibleEntityDTOs: units = [] } = useDashboard().userData.userProfile ?? {};
  const choices = useReading(
    async () => {
      const codes = units.map(({ entityId }) => entityId);
      // The last call leaves out the type of user. It is made only for a stored segment, so
      // `others` is undefined for a new one.
      const [roles, packages, others] = await Promise.all([
        fetchRolesById(segment.enterpriseRole),
        fetchUnitPackages(codes, segment.enterpriseRole),
        isNewSegment(segment) ? undefined : fetchUnitPackages(codes),
      ]);
      return { roles, packages, others };
    },
    () => {
      // Every unit needs an object of its own, as `access-point-mapping` is given
      // `segment.limits[entityId]!` below. `??=` keeps the limits that a stored segment already
      // has, and `observable` lets the components notice what is put into a new object later.
      for (const { entityId } of units) segment.limits[entityId] ??= observable({});
    },
  );
  return (
    <Loaded reading={choices} needed>
      {({ packages, others }) => (
        <>
          <FormSection>
            <MultiSelectField
              label={texts.AllowedApplicationRoles}
              options={rowsFrom(choices, ({ roles }) => roles)}
              {...field(segment, "roles")}
            />
          </FormSection>
          <h2>{texts.limitsEntityLevelConf}</h2>
          {units.map(({ entityId, entityName }) => (
            <FormSection key={entityId} heading={entityName}>
              <Component
                name="access-point-mapping"
                params={{ packages: packages[entityId]!, others: others?.[entityId], limits: segment.limits[entityId]! }}
              />
            </FormSection>
          ))}
        </>
      )}
    </Loaded>
  );
});
