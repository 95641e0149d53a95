import { Capacitor } from "@capacitor/core";
import { Button } from "@mantine/core";
import { shellDevice } from "@/base-models/device";
import { socialNetworks } from "@/components/social-media/networks";
import { Component } from "@/framework/component";
import { Modal } from "@/framework/elements/api/display/modal";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

/** A friend, as returned by the social network. */
interface Friend {
  id: string;
  name: string;
  first_name: string;
}

/** The new beneficiary, whose names are replaced by those of a contact. */
interface Person {
  payeeName: string;
  nickName: string;
}

const friendList = ({ rootModel: person }: ComponentParams<object, Person>) =>
  viewModel({
    asking: false,
    friends: null as Friend[] | null,
    ask() {
      this.asking = true;
    },
    close() {
      this.asking = false;
    },
    receive(answer: unknown) {
      this.friends = (answer as { data?: Friend[] } | undefined)?.data ?? [];
    },
    take(id: string) {
      const friend = this.friends?.find((one) => one.id === id);
      if (friend) Object.assign(person, { payeeName: friend.name, nickName: friend.first_name });
      this.asking = false;
    },
  });

/** The phone's app needs a native plugin for this. */
const isReachable = !shellDevice || Capacitor.isPluginAvailable("SocialNetwork");

/** Fills in a beneficiary's names from the user's contacts in a social network, if the bank has set one up. */
export default screen(
  friendList,
  ({ asking, friends, ask, close, receive, take }) =>
    isReachable &&
    socialNetworks.facebook.script &&
    socialNetworks.facebook.id && (
      <>
        <Button variant="default" size="md" onClick={ask}>
          {nls.choose}
        </Button>
        {asking && (
          <Modal title={nls.heading} size="sm" onClose={close}>
            {friends ? (
              <SelectField
                label={nls.contacts}
                placeholder={nls.search}
                help={nls.help}
                value=""
                onChange={take}
                options={friends.map(({ id, name }) => ({ value: id, label: name }))}
              />
            ) : (
              <Component name="social-media" params={{ social_media_type: "facebook", api: "USER_FRIENDS", callback: receive }} />
            )}
          </Modal>
        )}
      </>
    ),
);
