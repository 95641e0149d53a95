import { Button } from "@mantine/core";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { detailRows } from "../detail-rows";
import { fetchDetails, fetchUserProfileMaintenance, type ProfileConfiguration, type ProfileDetails } from "../model";
import { nls } from "../user-profile-maintenance.texts";

const search = ({ dashboard }: ComponentParams) => ({
  found: reading(async () => {
    const [configuration, details] = await Promise.all([fetchUserProfileMaintenance(), fetchDetails()]);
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
          <RecordPage rows={detailRows(configuration, details)} onEdit={() => edit(configuration, details)} />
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
