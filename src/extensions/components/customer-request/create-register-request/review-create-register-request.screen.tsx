import { nls } from "@/extensions/resources/nls/register-track-compliance";
import { Review } from "@/framework/elements/api/review";
import { reviewScreen } from "@/framework/elements/api/review-screen";
import { nls as account } from "@/resources/nls/account-input";
import { states } from "./create-register-request.screen";
import type { ComplaintReview, CreateRegisterRequest } from "./view-model";

const { registerTrack: labels } = nls;

export default reviewScreen<ComplaintReview, CreateRegisterRequest>((data, flow) => (
  <Review
    transactionName={labels.regNewComplaint}
    submit={labels.confirm}
    onConfirm={flow?.confirm}
    confirmation={({ complaintRefNO }) => ({ hostReferenceNumber: complaintRefNO })}
    rows={[
      { label: account.selectAccount, value: data.account },
      { label: labels.natureOfComplaint, value: data.nature },
      { label: labels.subject, value: data.subject },
      { label: labels.state, value: data.state, options: states },
      { label: labels.branchOffice, value: data.branchOffice },
      { label: labels.description, value: data.description },
    ]}
  />
));
