import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchProfileConfiguration, type ProfileConfiguration } from "@/records/profile-configuration";
import { DetailTables, forWhom } from "../detail-tables";
import { fetchDetails, type ProfileDetails } from "../model";
import { nls } from "../user-profile-maintenance.texts";

const search = ({ dashboard }: ComponentParams) => ({
  found: reading(async () => {
    const [configuration, details] = await Promise.all([fetchProfileConfiguration(), fetchDetails()]);
    return { configuration, details };
  }),
  edit: (known: ProfileConfiguration | null, details: ProfileDetails) => dashboard.loadComponent("profile-maintenance", { known, details }),
});

export default screen(
  search,
  ({ found, edit }) => (
    <Loaded reading={found}>
      {({ configuration, details }) =>
        configuration ? (
          <RecordPage rows={forWhom} onEdit={() => edit(configuration, details)}>
            <DetailTables configuration={configuration} details={details} />
          </RecordPage>
        ) : (
          <EmptyState title={nls.notMaintained}>
            <Button onClick={() => edit(null, details)}>{nls.create}</Button>
          </EmptyState>
        )
      }
    </Loaded>
  ),
  { heading: nls.userProfileMaintenance, reads: "found" },
);
