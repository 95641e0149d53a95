/*
 * Edits the list `others` of the user form, one row per further unit. Touch points are offered for
 * each row, while a party and limit packages appear once a unit is chosen and the user isn't an
 * administrator. Choosing another unit clears the row's party and limits, which belonged to the
 * previous one, and the keys made from the unit's ID remount their inputs. A new row starts with a
 * copy of the form's touch points, so changing the row's list leaves the form's own untouched.
 */
import { observer } from "mobx-react-lite";
import { useDashboard } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { nls as common } from "@/resources/nls/user-management-common";
import { LimitChoices } from "./limit-choices";
import { TouchPointsField } from "./touch-points-field";
import { limitsIn, type OtherEntity, type UserForm } from "./user-form";
import { nls } from "./user-management.texts";

const { accessibleEntity: texts } = nls;

/** The fields for other units in which the user may act, apart from the home unit. Each has a party, touch points and limits of its own. */
export const OtherEntities = observer(({ form, home }: { form: UserForm; home: string }) => {
  // Without a profile or a list of units there are no options, and `max` is 0.
  const { accessibleEntityDTOs = [] } = useDashboard().userData.userProfile ?? {};
  // Serves as the options, the source of row summaries and the limit on rows. With units H, A and
  // B and the home unit H, A and B remain, so two rows fit.
  const entities = accessibleEntityDTOs
    .filter(({ entityId }) => entityId !== home)
    .map(({ entityId, entityName }) => ({ value: entityId, label: entityName }));
  // Holds the user type for customers and false for administrators. Testing it also narrows the
  // type, so `LimitChoices` gets a user type that can't be "administrator".
  const customer = form.userType !== "administrator" && form.userType;
  return (
    <PageSection>
      <RowsField<OtherEntity>
        label={texts.accessibleEntities}
        add={texts.addAccessibleEntities}
        max={entities.length}
        unique={({ entityId }) => entityId}
        duplicate={common.duplicateEntity}
        newRow={() => ({ entityId: "", party: null, touchPoints: [...form.touchPoints], limits: {} })}
        summary={({ entityId }) => entities.find(({ value }) => value === entityId)?.label ?? entityId}
        {...field(form, "others")}
      >
        {(row) => (
          <>
            <SelectField
              label={texts.entityName}
              required
              options={entities}
              {...field(row, "entityId", () => Object.assign(row, { party: null, limits: {} }))}
            />
            {row.entityId && customer && <PartyInput key={row.entityId} unit={row.entityId} required {...field(row, "party")} />}
            <TouchPointsField access={form.access} record={row} />
            {row.entityId && customer && (
              <LimitChoices
                key={`${row.entityId} limits`}
                limits={row.limits}
                userType={customer}
                unit={row.entityId}
                given={form.known && limitsIn(form.known, row.entityId)}
              />
            )}
          </>
        )}
      </RowsField>
    </PageSection>
  );
});
