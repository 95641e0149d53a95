import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format, formatDate, withLabel } from "@/base-models/formatters";
import type { PendingRequest, Request, Value, Values } from "@/base-models/request";
import { addressOfRequest, withQuery } from "@/base-models/service/address";
import { fetchList } from "@/base-models/service-base";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "@/resources/nls/waiting-requests";
import { useReading } from "../calls/use-reading";

/** Where a form will write to: a request as its model has it, and the values of its address. */
type Place<Url extends string> = readonly [request: Pick<Request<Url>, "url" | "query" | "version">, ...Values<Url>];

/** Where a form will write to, if its address gets its values from a record. */
export type RecordPlace = readonly [request: Place<string>[0], values?: Record<string, Value>];

/** Nothing as long as it isn't known which record that is, or where it is new. */
export type FormPlace = RecordPlace | "" | false | null | undefined;

interface Waits extends PendingRequest {
  /** Of what it is about, from the version on. */
  address: string;
}

const placeOf = (...[request, values]: Parameters<typeof withQuery>) => decodeURIComponent(addressOfRequest(...withQuery(request, values)));

/** Says who has asked for the same before, as long as that waits for approval: `<PendingApproval endpoint={[category, { categoryId }]} />`. */
export const PendingApproval = <const Url extends string>({ endpoint: [request, values] }: { endpoint: Place<Url> }) => {
  const address = placeOf(request, values);
  return <Waits key={address} below={address} />;
};

/** The same for a form's definition. */
export const PendingApprovalAt = ({ place }: { place: FormPlace }) => place && <PendingApproval endpoint={place as [RecordPlace[0]]} />;

interface RowsProps<Url extends string, Row> {
  endpoint: Place<Url>[0];
  /** Each has the value of the address's place, the last thing in it, under the same name. */
  rows: readonly Row[];
  name: (row: Row) => string;
}

/** Says the same of those rows of a list that can be ticked. */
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
  /** An address that ends open stands for all below. */
  below: string;
  /** Of a row that the user sees. */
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
    const { transactionId: reference, creationDate, createdBy: userName, createdByDetails: maker } = waits;
    const text = format(nls.waits, {
      reference,
      name: format(generic.common.userName, { ...maker, userName }),
      date: formatDate(creationDate),
    });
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
