/*
 * Draws a wizard whose fields edit the view model's observable records in place. It begins with a
 * welcome step and a step for the entities, followed by one step for each entity in `vm.entities`,
 * so the number of steps follows what the user enters. Every step after the welcome has a `keep`
 * function through which the view model saves that step's data. Submitting the wizard calls
 * `vm.finish`, which sets `isSaved`; the dialog that then appears leads to `vm.leave`.
 */
import { bidi, format, withLabel } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { yesNoOptions } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { screen } from "@/framework/screen";
import type { Entity, Installation } from "./model";
import { nls } from "./texts";
import { systemConfigurationHome } from "./view-model";

/**
 * Built once, when the module loads. The zone's identifier, such as "Asia/Dubai", serves both as
 * the stored value and as the label.
 */
const timeZones = Intl.supportedValuesOf("timeZone").map((value) => ({ value, label: value }));

/**
 * Entity IDs have to be unique because the wizard's steps and the view model's properties are
 * keyed by them: two rows with the same ID would share one set of properties. A new row starts
 * with empty strings, so each of its fields has a member to bind to.
 */
const Entities = ({ installation }: { installation: Installation }) => (
  <RowsField
    label={nls.multiEntitySetup}
    required
    add={nls.addEntity}
    newRow={(): Entity => ({ entityId: "", entityName: "", timeZone: "" })}
    summary={({ entityId, entityName, timeZone }) => bidi`${entityId}, ${entityName}, ${timeZone}`}
    unique={({ entityId }) => entityId}
    duplicate={nls.sameEntity}
    {...field(installation, "entities")}
  >
    {(entity) => (
      <>
        <TextField label={nls.entityId} required {...field(entity, "entityId")} />
        <TextField label={nls.entityName} required {...field(entity, "entityName")} />
        <SelectField
          label={nls.timeZone}
          required
          placeholder={nls.selectTimeZone}
          help={nls.timeZoneComment}
          options={timeZones}
          {...field(entity, "timeZone")}
        />
      </>
    )}
  </RowsField>
);

/** Sets up a new bank: its host system, its entities, and the properties that each entity needs. */
export default screen(
  systemConfigurationHome,
  (vm) => (
    <Loaded reading={vm.configuration}>
      {({ installation, hosts }) => (
        <>
          <FormWizard
            progress={vm.progress}
            entered={vm.entered}
            submit={nls.confirm}
            onSubmit={vm.finish}
            onCancel={vm.cancel}
            steps={[
              {
                id: "welcome",
                label: nls.welcomeStep,
                next: nls.getStarted,
                // This step has no `keep`. The chosen host stays in the installation record and
                // reaches the bank when the entities step saves that whole record.
                content: () => (
                  <FormSection heading={nls.welcome}>
                    <p>
                      {nls.info} {nls.next}
                    </p>
                    <SelectField label={nls.selectHost} required options={hosts} {...field(installation, "host")} />
                  </FormSection>
                ),
              },
              {
                id: "entities",
                label: nls.entitiesStep,
                next: nls.continue,
                keep: vm.keepEntities,
                sends: true,
                // Answering "N" hides the rows but leaves `installation.entities` untouched, so a
                // change back to "Y" shows the same rows again.
                content: () => (
                  <FormSection>
                    <RadioField
                      label={nls.multiEntity}
                      help={nls.multiEntityTip}
                      required
                      options={yesNoOptions}
                      {...field(installation, "multiEntity")}
                    />
                    <RadioField label={nls.dataSharing} required options={yesNoOptions} {...field(installation, "dataSharing")} />
                    {installation.multiEntity === "Y" && <Entities installation={installation} />}
                  </FormSection>
                ),
              },
              ...vm.entities.map(({ entityId, entityName }) => ({
                id: entityId,
                label: entityName,
                // Binds the step to its entity, so completing it saves the properties of that
                // entity alone.
                keep: () => vm.keepProperties(entityId),
                sends: true,
                // The properties are read while the entities step is being saved; until then there
                // is no entry for the entity, and no fields are drawn. Each field is bound to this
                // entity's own property object, which keeps equal property IDs of two entities
                // apart.
                content: () => (
                  <FormSection heading={bidi`${format(nls.entity, { entity: entityName })} - ${nls.mandatory}`}>
                    {vm.properties[entityId]?.map((property) => (
                      <TextField
                        key={property.propertyId}
                        label={withLabel(property.module, property.propertyId)}
                        required
                        {...field(property, "propertyValue")}
                      />
                    ))}
                  </FormSection>
                ),
              })),
            ]}
          />
          {vm.isSaved && (
            <InfoDialog title={nls.confirmation} onClose={vm.leave}>
              {nls.saved}
            </InfoDialog>
          )}
        </>
      )}
    </Loaded>
  ),
  { heading: nls.header, readsOnce: "configuration" },
);
