/** What the server says about this channel and version; until it has answered, what the app was built with. */
export const serverConfig = {
  reviewMode: false,
  customerServiceStatus: 0,
}
