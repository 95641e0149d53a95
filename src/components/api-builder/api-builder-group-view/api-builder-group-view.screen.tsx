/*
 * Shows the services of the group given by `params.groupId`, each with its details and a button
 * that opens it for editing. The service fetched here travels to `api-builder-create` in the
 * `edited` parameter, next to its ID.
 */
import { Fragment } from "react";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../api-builder.texts";
import { fetchServices, newService } from "../model";
import { serviceRows } from "../service-rows";

/** All services of a group, with their details. */
export default screen(
  ({ params }: ComponentParams<{ groupId: string }>) => ({ services: reading(() => fetchServices(params.groupId)) }),
  ({ services }) => {
    // `newService()` has to be spread first: its defaults then fill only the properties that the
    // fetched service lacks. In the opposite order, they would overwrite the service's own values.
    // A property that's present but undefined still replaces its default.
    return (
      <Loaded reading={services}>
        {(found) => (
          <RecordPage rows={[]}>
            {found.map((service) => (
              <Fragment key={service.id}>
                <RowSections rows={serviceRows(service)} />
                <ScreenButton to="api-builder-create" params={{ id: service.id, edited: { ...newService(), ...service } }}>
                  {generic.common.edit}
                </ScreenButton>
              </Fragment>
            ))}
          </RecordPage>
        )}
      </Loaded>
    );
  },
  { heading: nls.service.ofGroup, reads: "services" },
);
