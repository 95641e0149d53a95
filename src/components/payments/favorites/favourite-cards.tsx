/*
 * Shows each favourite as a card with its amount, type and nickname, and leaves the actions to the
 * callbacks of the screen around it. The button to pay appears only if the form that `formOf`
 * picks can be opened, so a donation and a transfer may differ. Removing has to be confirmed
 * first, in a question that names the payee.
 */
import { Button, Group } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type Favourite, formOf } from "./model";
import { nls } from "./texts";

const { favoritesDetails: labels, messages, tableHeaders: headers } = nls.payments;

/**
 * `onRemove` returns a promise, which is handed on to `ConfirmAction`, so a rejected one isn't
 * lost there. The result of `onPay` is ignored, so it has to deal with its own failures.
 */
interface Props {
  favourites: readonly Favourite[];
  onPay: (favourite: Favourite) => void;
  onRemove: (favourite: Favourite) => Promise<void>;
}

/** The favourites as cards with their actions. Private customers have few enough for that. */
export const FavouriteCards = ({ favourites, onPay, onRemove }: Props) => (
  <CardCarousel label={labels.tableheader}>
    {favourites.map((favourite) => (
      <PageSection key={favourite.paymentId} heading={favourite.accountName}>
        <Rows
          rows={[
            { label: headers.amount, value: favourite.formattedAmount },
            { label: headers.transactionType, value: favourite.paymentType },
            { label: headers.nickName, value: favourite.nickName },
          ]}
        />
        <Group mt="md" gap="xs">
          {canOpen(formOf(favourite)) && (
            <Button size="xs" onClick={() => onPay(favourite)}>
              {labels.paynow}
            </Button>
          )}
          <ConfirmAction
            size="xs"
            label={labels.remove}
            stays
            final
            question={format(messages.deleteFavoriteMsg, { name: favourite.accountName })}
            onClick={() => onRemove(favourite)}
          />
        </Group>
      </PageSection>
    ))}
  </CardCarousel>
);
