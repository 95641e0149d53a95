import { readThen } from "@/base-models/calls/read-then";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { useDashboard } from "@/framework/component";
import { type Service, Services } from "@/framework/elements/api/links/services";
import type { Account } from "@/records/accounts";

export interface AccountLink extends Service {
  /** The transaction that it leads to. */
  taskCode?: string;
  /** What the screen is opened with while no account is chosen. */
  type?: string;
}

const validateAccess = (accountNumber: string, taskCode: string): Promise<Answer> =>
  baseService.fetch({ url: "accountAccess/{accountNumber}/validation/{taskCode}", optional: true }, { accountNumber, taskCode });

interface Props {
  label: string;
  links: readonly AccountLink[];
  account: Account | null;
}

/** Ways into the services of an account. A transaction opens only if the user may run it on the account that is chosen. */
export function AccountLinks({ label, links, account }: Props) {
  const dashboard = useDashboard();
  const open = ({ name, type, taskCode }: AccountLink) =>
    account && taskCode
      ? readThen(
          () => validateAccess(account.id.value, taskCode),
          () => dashboard.loadNamed(name, { id: account.id }),
        )
      : dashboard.loadNamed(name, { type });
  return <Services label={label} services={links} onOpen={open} />;
}
