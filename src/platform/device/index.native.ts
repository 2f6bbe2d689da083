import Constants from 'expo-constants';
import { modelId, modelName } from 'expo-device';
import type { GetDeviceId } from './types';

/**
 * Returns the model, such as "SM-G991B", which is precise enough for consent records and feature
 * flags.
 */
export const getDeviceId: GetDeviceId = () => modelId ?? modelName ?? Constants.deviceName ?? '';
