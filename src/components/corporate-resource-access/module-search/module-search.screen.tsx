/*
 * Shows who the chosen user is, and below that the summary of this user's access for one module at
 * a time. The party and user arrive as parameters from the list of users and are displayed without
 * being read again. Only the module choice can change here, and MappingSummary both fills and
 * reads it.
 */
import { observable } from "mobx";
import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { BackButton } from "@/framework/elements/api/links/back-button";
import type { ListedUser } from "@/framework/elements/api/people/users";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { nls as generic } from "@/resources/nls/generic";
import type { AccessModule } from "../access";
import { MappingSummary } from "../mapping-summary-details";
import { nls } from "../resource-access.texts";

const { fieldname: labels } = nls;

/**
 * The choice must be an observable object of its own, because MappingSummary changes its module in
 * place. An empty module means that none is chosen yet.
 */
const moduleSearch = ({ params }: ComponentParams<{ party: Party; user: ListedUser }>) =>
  viewModel({
    ...params,
    choice: observable({ module: "" as AccessModule | "" }),
  });

/** How much a company's user can access in each module. */
export default screen(
  moduleSearch,
  ({ party, user, choice }) => (
    <>
      <PageSection>
        <Rows
          rows={[
            { label: labels.partyId, value: party.id },
            { label: labels.partyName, value: party.personalDetails.fullName },
            { label: labels.userId, value: user.username },
            { label: labels.userName, value: format(generic.common.name, user) },
          ]}
        />
      </PageSection>
      <MappingSummary partyId={party.id.value} userId={user.username} choice={choice} />
      <div>
        <BackButton />
      </div>
    </>
  ),
  { heading: nls.headings.user },
);
