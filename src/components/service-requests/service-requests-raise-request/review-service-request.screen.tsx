import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchServiceRequestDefinitions, type RaisedServiceRequest, serviceRequestName } from "@/records/service-requests";
import type { Identifier } from "@/records/values";
import { askedRows } from "../asked";
import { nls } from "../asked.texts";

interface Params {
  /** The bank tells which account and card it is about: what the maker's page has shown is no evidence. */
  data: RaisedServiceRequest & { accountId?: Identifier; cardNo?: Identifier };
  mode?: "approval";
}

const serviceRequest = ({ params: { data } }: ComponentParams<Params>) => {
  const definitions = reading(async () => (await fetchServiceRequestDefinitions()).definitions ?? []);
  definitions.read();
  return { data, definitions };
};

/** Shows a request for a service to its approver. */
export default screen(serviceRequest, ({ data, definitions }) => (
  <Loaded reading={definitions}>
    {(known) => {
      const name = serviceRequestName(data, known);
      const told = askedRows(data).filter(({ label }) => label !== nls.cardNo && label !== nls.accountId);
      return (
        <Review
          transactionName={name}
          rows={[
            { label: nls.service, value: name },
            { label: nls.accountId, value: data.accountId },
            { label: nls.cardNo, value: data.cardNo },
            ...told,
          ]}
        />
      );
    }}
  </Loaded>
));
