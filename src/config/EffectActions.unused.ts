/** Names of the channel on which screens tell each other what happened. */
export const EventActions = {
  EVENT_SURE_LINKED_DEVICE: 'EVENT/EVENT_SURE_LINKED_DEVICE',
} as const;
