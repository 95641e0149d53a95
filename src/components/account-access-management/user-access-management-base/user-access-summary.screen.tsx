/*
 * Shows which accounts of a party one of its users can access. The party and the user come from
 * the parameters of the screen; a single reading fetches the user's record and the mappings, and
 * the page is rendered from both once they have arrived. The IDs are shown as they were passed in,
 * while the name is formatted from the record.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchUser } from "@/records/users";
import { nls } from "../access-management.texts";
import { levelName } from "../levels";
import { fetchMappings } from "../mappings";
import { AccessSummary } from "../summary";

const { fieldname: labels } = nls;

/**
 * The two requests run one after the other: if the user can't be read, the mappings aren't
 * requested, and the reading fails as a whole.
 */
const userAccessSummary = ({ params }: ComponentParams<{ partyId: string; userId: string }>) =>
  viewModel({
    partyId: params.partyId,
    userId: params.userId,
    mappings: reading(async () => ({ user: await fetchUser(params.userId), mappings: await fetchMappings(params) })),
  });

/** The accounts of a party that one of its users can access. */
export default screen(
  userAccessSummary,
  (vm) => (
    <Loaded reading={vm.mappings}>
      {({ user, mappings }) => (
        <>
          <PageSection>
            <Rows
              rows={[
                { label: labels.partyID, value: vm.partyId },
                { label: labels.userID, value: vm.userId },
                { label: labels.userName, value: format(labels.fullName, user) },
              ]}
            />
          </PageSection>
          <AccessSummary mappings={mappings} />
          <div>
            <BackButton />
          </div>
        </>
      )}
    </Loaded>
  ),
  { heading: levelName, reads: "mappings" },
);
