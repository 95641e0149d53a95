import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format, formatDate, withLabel } from "@/base-models/formatters";
import { makerWithId } from "@/base-models/maker-with-id";
import type { PendingRequest, Request, Value, Values } from "@/base-models/request";
import { addressOfRequest, withQuery } from "@/base-models/service/address";
import { fetchList } from "@/base-models/service-base";
import { nls } from "@/resources/nls/waiting-requests";
import { useReading } from "../calls/use-reading";

/** The address to which a form will write: the request as in its model, and the values of its placeholders. */
type Place<Url extends string> = readonly [request: Pick<Request<Url>, "url" | "query" | "version">, ...Values<Url>];

/** The address to which a form will write, if a record contains the values of its placeholders. */
export type RecordPlace = readonly [request: Place<string>[0], values?: Record<string, Value>];

/** Empty if the record is new or not known yet. */
export type FormPlace = RecordPlace | "" | false | null | undefined;

interface Waits extends PendingRequest {
  /** The address that the request is about, starting with the version. */
  address: string;
}

const placeOf = (...[request, values]: Parameters<typeof withQuery>) => decodeURIComponent(addressOfRequest(...withQuery(request, values)));

/**
 * Says who has already sent a request to the same address, as long as it awaits approval: `<PendingApproval endpoint={[category, {
 * categoryId }]} />`.
 */
export const PendingApproval = <const Url extends string>({ endpoint: [request, values] }: { endpoint: Place<Url> }) => {
  const address = placeOf(request, values);
  return <Waits key={address} below={address} />;
};

/** The same for the `endpoint` of a flow, which may be empty. */
export const PendingApprovalAt = ({ place }: { place: FormPlace }) => place && <PendingApproval endpoint={place as [RecordPlace[0]]} />;

interface RowsProps<Url extends string, Row> {
  endpoint: Place<Url>[0];
  /** Each row contains the value of the placeholder at the end of the address, under the same name. */
  rows: readonly Row[];
  name: (row: Row) => string;
}

/** The same for the rows of a list that can be selected. It names the row of each pending request. */
export const PendingApprovalRows = <const Url extends string, Row extends Values<Url>[0]>({
  endpoint,
  rows,
  name,
}: RowsProps<Url, Row>) => (
  <Waits
    below={placeOf(endpoint)}
    nameOf={({ address }) => {
      const row = rows.find((one) => placeOf(endpoint, one as Record<string, Value>).endsWith(address));
      return row && name(row);
    }}
  />
);

interface WaitsProps {
  /** The address. If it ends with `/` or `=`, all addresses that begin with it are included. */
  below: string;
  /** Returns the name of the row that a request is about. Undefined if the list doesn't contain it: the request isn't shown then. */
  nameOf?: (waits: Waits) => string | undefined;
}

const Waits = observer(({ below: address, nameOf }: WaitsProps) => {
  const found = useReading(
    (): Promise<Waits[]> =>
      fetchList("transactionDTOs", {
        url: "transactions/waiting",
        query: { address },
        optional: true,
        showMessage: false,
        selfLoader: true,
      }),
  );
  const requests = (found.value ?? []).flatMap((waits) => {
    const row = nameOf?.(waits);
    if (nameOf && !row) return [];
    const text = format(nls.waits, { reference: waits.transactionId, name: makerWithId(waits), date: formatDate(waits.creationDate) });
    return <div key={waits.address}>{row ? withLabel(row, text) : text}</div>;
  });
  return (
    requests.length > 0 && (
      <Alert color="yellow" role="status">
        {requests}
      </Alert>
    )
  );
});
