/** Every view class that exists, by its name; everybody else opens views by name. */
export { views } from '#generated/views';
