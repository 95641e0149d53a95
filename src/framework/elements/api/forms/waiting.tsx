import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format, formatDate } from "@/framework/base-models/formatters";
import { baseService } from "@/framework/base-models/service-base";
import { nls } from "@/resources/nls/waiting-requests";
import { useReading } from "../calls/use-reading";

interface Found {
  transactionDTO?: { transactionId: string; creationDate: string; createdByDetails: { firstName: string; lastName: string } };
}

/** Says who has asked for the same before, as long as that waits for approval. `about` is what the bank knows it by. */
export const Waiting = observer(({ about }: { about: string }) => {
  const found = useReading(
    (): Promise<Found> =>
      baseService.fetch({ url: "transactions/waiting", query: { about }, mayLack: true, showMessage: false, selfLoader: true }),
  );
  const other = found.value?.transactionDTO;
  if (!other) return null;
  const { transactionId: reference, creationDate, createdByDetails: maker } = other;
  return (
    <Alert color="yellow" role="status">
      {format(nls.waits, { reference, name: `${maker.firstName} ${maker.lastName}`, date: formatDate(creationDate) })}
    </Alert>
  );
});
